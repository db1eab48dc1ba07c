namespace Quandrel.Application.Utils;

/// <summary>Marks a number of a config that is a duration in seconds.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class DrawAsDurationAttribute : Attribute;
