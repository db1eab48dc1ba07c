namespace Quandrel.Tests;

using System.Runtime.CompilerServices;
using Quandrel.Application;

/// <summary>A data folder for one test. Tests that run beside it may store there by the way, so it goes with all others at the end.</summary>
public sealed class OwnFolder : IDisposable
{
    private readonly string before = Product.DataFolder;

    public OwnFolder() => Product.DataFolder = Path = Directory.CreateDirectory(System.IO.Path.Combine(before, $"{Guid.NewGuid()}")).FullName;

    public string Path { get; }

    public void Dispose() => Product.DataFolder = before;

    /// <summary>What tests store by the way never reaches the game of whoever runs them.</summary>
    [ModuleInitializer]
    internal static void UseForAll()
    {
        var folder = Directory.CreateTempSubdirectory("tests-");
        Product.DataFolder = folder.FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => folder.Delete(recursive: true);
    }
}
