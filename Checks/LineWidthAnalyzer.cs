/*
 * Measures each line of a syntax tree against the max_line_length that applies to it and reports
 * error QR004 for wider ones. Check reads the setting and compares lengths; HoldsText then decides
 * whether a wide line is excused because it touches a string.
 */
namespace Quandrel.Checks;

using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Text;

/// <summary>No line is wider than .editorconfig says, so that two files fit side by side. Only a text in quotes may be as long as it is.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class LineWidthAnalyzer : DiagnosticAnalyzer
{
    private const string Width = "max_line_length";

    private static readonly DiagnosticDescriptor Rule = new DiagnosticDescriptor(
        "QR004", "This line is too wide", "This line is {0} columns wide, {1} are agreed: please break it", "House", DiagnosticSeverity.Error, true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => ImmutableArray.Create(Rule);

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterSyntaxTreeAction(Check);
    }

    private static void Check(SyntaxTreeAnalysisContext context)
    {
        var options = context.Options.AnalyzerConfigOptionsProvider.GetOptions(context.Tree);
        // The width can differ from tree to tree. Where it is missing or no whole number, such as
        // "off", the tree is not checked.
        if (!options.TryGetValue(Width, out string? agreed) || !int.TryParse(agreed, out int width)) return;
        foreach (var line in context.Tree.GetText(context.CancellationToken).Lines)
        {
            // The span leaves out the line break, and a tab counts as one. With a width of 140, a
            // line of 140 passes and one of 141 goes on to HoldsText, whose search through tokens
            // is thus spared for short lines.
            if (line.Span.Length <= width || HoldsText(context, line)) continue;
            context.ReportDiagnostic(Diagnostic.Create(Rule, Location.Create(context.Tree, line.Span), line.Span.Length, width));
        }
    }

    private static bool HoldsText(SyntaxTreeAnalysisContext context, TextLine line)
    {
        // A raw string over several lines is one token, so its middle lines find it too.
        foreach (var token in context.Tree.GetRoot(context.CancellationToken).DescendantTokens(line.Span))
        {
            switch (token.Kind())
            {
                case SyntaxKind.StringLiteralToken:
                case SyntaxKind.SingleLineRawStringLiteralToken:
                case SyntaxKind.MultiLineRawStringLiteralToken:
                case SyntaxKind.InterpolatedStringTextToken: return true;
            }
        }

        return false;
    }
}
