namespace Quandrel.GrillRush.Customers;

using Quandrel.Runtime;

/// <summary>A customer in the scene.</summary>
public sealed class CustomerBehaviour : Component;
