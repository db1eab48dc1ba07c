namespace Quandrel.Application;

using System.Reflection;

/// <summary>What the game is called, and which version runs.</summary>
public static class Product
{
    public const string Name = "Tumblewick";

    public static string Version { get; } = typeof(Product).Assembly.GetName().Version?.ToString(3) ?? "";
}
