/*
 * Parses the game's sources with Roslyn and fails if one of them calls InstallCheatBindings in
 * code that is active without any preprocessor symbol. A call inside an #if whose symbol is not
 * defined is no syntax node and so does not count, nor does the declaration of the method.
 */
namespace Quandrel.Tests.Application.Cheats;

using System.Runtime.CompilerServices;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Xunit;

public sealed class ReleaseTests
{
    /// <summary>Read as the compiler reads them for players, no source file calls what would bind the console.</summary>
    [Fact]
    public void Players_get_no_console()
    {
        var release = new CSharpParseOptions(LanguageVersion.Preview);
        int files = 0;
        foreach (string room in (string[])["Application", "Shared", "Games", "Desktop"])
            foreach (string file in Directory.EnumerateFiles(Path.Combine(Root(), room), "*.cs", SearchOption.AllDirectories))
            {
                string text = File.ReadAllText(file);
                if (!text.Contains("InstallCheatBindings") && !text.Contains("CheatsController>")) continue;
                files++;
                var calls = CSharpSyntaxTree.ParseText(text, release).GetRoot().DescendantNodes().OfType<InvocationExpressionSyntax>()
                    .Where(static call => call.Expression is IdentifierNameSyntax { Identifier.Text: "InstallCheatBindings" }
                        || call.Expression is MemberAccessExpressionSyntax { Name.Identifier.Text: "InstallCheatBindings" });
                Assert.Empty(calls);
            }

        // Without a least number of files, a wrong folder or a renamed method would let the test
        // pass with nothing read.
        Assert.InRange(files, 10, int.MaxValue);
    }

    /// <summary>
    /// The compiler fills in this source's own path; the four steps up drop the file name, Cheats,
    /// Application and Tests.
    /// </summary>
    private static string Root([CallerFilePath] string here = "") => Path.GetFullPath(Path.Combine(here, "../../../.."));
}
