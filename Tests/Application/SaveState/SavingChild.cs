namespace Quandrel.Tests.Application.SaveState;

using System.Runtime.CompilerServices;
using System.Text;
using Quandrel.Application.SaveState;

/// <summary>Makes this executable, when started with the variable set, save until it is killed instead of running tests.</summary>
internal static class SavingChild
{
    public const string Variable = "SAVE_UNTIL_KILLED";

    /// <summary>Far more than the test waits for; so that a child ends even when its test was stopped before it.</summary>
    private const int MostSaves = 5000;

    [ModuleInitializer]
    public static void Run()
    {
        if (Environment.GetEnvironmentVariable(Variable) is not { } path) return;
        var file = new SaveStateFileAccess(path);
        string filler = new('x', 50_000);
        for (int i = 1; i <= MostSaves; i++)
        {
            file.WriteJson(Encoding.UTF8.GetBytes($$"""{"Filler":"{{filler}}","SoftCurrency":{{i}}}"""));
            Console.Out.WriteLine(i);
        }

        Environment.Exit(0);
    }
}
