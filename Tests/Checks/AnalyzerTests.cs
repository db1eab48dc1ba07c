/*
 * Runs the project's analyzers over small pieces of source and compares the ids they report. Each
 * theory sets its line into a class, compiles it in memory against References and joins the ids
 * with commas, so an empty string means that nothing may be reported, and a rule that speaks twice
 * fails where one report is expected. Agreed and Words stand in for the settings file from which
 * LineWidthAnalyzer learns its limit.
 */
namespace Quandrel.Tests.Checks;

using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;
using Quandrel.Checks;
using Xunit;

public sealed class AnalyzerTests
{
    /// <summary>
    /// The runtime's own list of the assemblies it was started with, which covers the framework and
    /// Quandrel.Runtime, so the snippets can use both.
    /// </summary>
    private static readonly MetadataReference[] References =
        [.. ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator)
            .Select(path => MetadataReference.CreateFromFile(path))];

    [Theory]
    [InlineData("_ = field is null;", "QR001")]
    [InlineData("_ = field is not null;", "QR001")]
    [InlineData("_ = field is { };", "QR001")]
    [InlineData("field?.Remove();", "QR001")]
    [InlineData("_ = field ?? other;", "QR001")]
    [InlineData("field ??= other;", "QR001")]
    [InlineData("_ = field is Body;", "")]                  // asks for a type, not for none
    [InlineData("_ = field == null;", "")]
    [InlineData("_ = field!.Get<Body>() is { };", "")]      // fresh from a lookup
    [InlineData("_ = text ?? \"\";", "")]
    [InlineData("Action go = async () => await Task.Yield();", "QR002")]
    [InlineData("Func<Task> go = async () => await Task.Yield();", "")]
    [InlineData("Task.Delay(1);", "QR003")]
    [InlineData("Task.Run(() => { });", "QR003")]
    // its timer would resume the waits on a thread of its own
    [InlineData("new System.Threading.CancellationTokenSource().CancelAfter(1);", "QR003")]
    [InlineData("_ = DateTime.UtcNow;", "QR003")]
    [InlineData("_ = Random.Shared;", "QR003")]
    [InlineData("Task.FromResult(1).ConfigureAwait(false);", "QR003")]
    public async Task Only_what_breaks_games_is_an_error(string line, string expected)
    {
        // The line lands in a method of a Component with two fields of its own type and a string,
        // so that cases can set a destroyable object against an ordinary reference.
        string code =
                "using System; using System.Threading.Tasks; using Quandrel.Runtime; class Body : Component { Body? field, other; string? text; void Go() { "
            + line + " } }";
        var compilation = CSharpCompilation.Create("Game", [CSharpSyntaxTree.ParseText(code)], References,
            new(OutputKind.DynamicallyLinkedLibrary, nullableContextOptions: NullableContextOptions.Enable));
        // A snippet that does not compile could keep an analyzer silent and make a case with no
        // expected id pass for the wrong reason. Warnings are allowed.
        Assert.DoesNotContain(compilation.GetDiagnostics(), d => d.Severity == DiagnosticSeverity.Error);
        // The three run together, so a case also proves that the other two keep quiet about its
        // line.
        ImmutableArray<DiagnosticAnalyzer> analyzers = [new DestroyedObjectAnalyzer(), new LostTaskAnalyzer(), new FrameThreadAnalyzer()];
        var found = await compilation.WithAnalyzers(analyzers).GetAnalyzerDiagnosticsAsync();
        Assert.Equal(expected, string.Join(",", found.Select(d => d.Id)));
    }

    [Theory]
    [InlineData("int a = 1; // short", "")]
    [InlineData("int a = 1 + 1 + 1 + 1 + 1;", "QR004")]
    [InlineData("/* a comment that is too wide */", "QR004")]
    [InlineData("string a = \"as long as it is\";", "")]
    public async Task No_line_is_wider_than_agreed(string line, string expected)
    {
        // The line stands alone in the source without indentation, so its own length is what
        // counts against 24. The sum is 26 wide and the wide comment 32, and both are reported;
        // the line with the string is 30 wide and still passes, as a text may not be broken.
        var tree = CSharpSyntaxTree.ParseText($"class Body\n{{\n{line}\n}}");
        var options = new AnalyzerOptions([], new Agreed(new() { ["max_line_length"] = "24" }));
        var compilation = CSharpCompilation.Create("Game", [tree], References, new(OutputKind.DynamicallyLinkedLibrary));
        var found = await compilation.WithAnalyzers([new LineWidthAnalyzer()], options).GetAnalyzerDiagnosticsAsync();
        Assert.Equal(expected, string.Join(",", found.Select(static d => d.Id)));
    }

    [Theory]
    [InlineData("void OnUpdate() => bell.Rings = 2;", "QR005")]
    [InlineData("void OnUpdate() { int a; (a, bell.Rings) = (1, 2); bell.Rings++; bell.Rings *= 2; }", "QR005,QR005,QR005")]
    [InlineData("static void Build(Bell fresh) => fresh.Rings = 2;", "")]
    [InlineData("Bell Another() => new Bell { Rings = 2 };", "")]
    [InlineData("void OnUpdate() { seen = bell.Rings; bell.Rang += () => { }; }", "")]
    public async Task The_look_changes_no_rule(string line, string expected)
    {
        // Bell holds the rules of the game and lies under Scripts, BellFeel its look under
        // Content. Writing to a field of the bell is reported, once for each write, whether by
        // assignment, tuple, increment or compound; reading, listening to an event, and filling in
        // a bell that is just being made are not.
        const string Rules = "public class Bell { public int Rings; public event System.Action Rang { add { } remove { } } }";
        var compilation = CSharpCompilation.Create("Game",
            [
                CSharpSyntaxTree.ParseText(Rules, path: "/Bell/Scripts/Bell.cs"),
                CSharpSyntaxTree.ParseText($"class BellFeel {{ Bell bell = new Bell(); int seen; {line} }}", path: "/Bell/Content/BellFeel.cs"),
            ],
            References, new(OutputKind.DynamicallyLinkedLibrary));
        Assert.DoesNotContain(compilation.GetDiagnostics(), d => d.Severity == DiagnosticSeverity.Error);
        var found = await compilation.WithAnalyzers([new WatchingContentAnalyzer()]).GetAnalyzerDiagnosticsAsync();
        Assert.Equal(expected, string.Join(",", found.Select(static d => d.Id)));
    }

    /// <summary>
    /// Gives the same options for each tree and text, so it does not matter where an analyzer asks.
    /// </summary>
    private sealed class Agreed(Dictionary<string, string> words) : AnalyzerConfigOptionsProvider
    {
        private readonly AnalyzerConfigOptions options = new Words(words);

        public override AnalyzerConfigOptions GlobalOptions => options;
        public override AnalyzerConfigOptions GetOptions(SyntaxTree tree) => options;
        public override AnalyzerConfigOptions GetOptions(AdditionalText text) => options;

        private sealed class Words(Dictionary<string, string> words) : AnalyzerConfigOptions
        {
            /// <summary>
            /// Keys are matched with their case. An unknown key gives false, as if the setting had
            /// not been written.
            /// </summary>
            public override bool TryGetValue(string key, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out string? value) =>
                words.TryGetValue(key, out value);
        }
    }
}
