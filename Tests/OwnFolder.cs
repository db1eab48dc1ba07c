namespace Quandrel.Tests;

using System.Runtime.CompilerServices;
using Quandrel.Application;

/// <summary>What tests store by the way never reaches the game of whoever runs them.</summary>
internal static class OwnFolder
{
    [ModuleInitializer]
    internal static void Use()
    {
        var folder = Directory.CreateTempSubdirectory("tests-");
        Product.DataFolder = folder.FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => folder.Delete(recursive: true);
    }
}
