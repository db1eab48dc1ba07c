/*
 * Looks up member accesses in a table of members to avoid and reports error QR003 with the
 * replacement. Initialize decides once per compilation whether to listen; Check then filters by
 * the bare name, resolves the symbol and looks up its full name. The switch in Check and the keys
 * of Instead belong together: a member missing from either is not reported.
 */
namespace Quandrel.Checks;

using System.Collections.Generic;
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

/// <summary>The game has one thread, one clock and one generator: what reaches past them is an error outside the runtime.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class FrameThreadAnalyzer : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor Rule = new DiagnosticDescriptor(
        "QR003", "This leaves the frame's thread, clock or generator", "{0}: use {1} instead", "Runtime", DiagnosticSeverity.Error, true);

    /// <summary>
    /// A key is the containing type's full name, a dot and the member, without parameters, so one
    /// entry covers all overloads.
    /// </summary>
    private static readonly Dictionary<string, string> Instead = new Dictionary<string, string>
    {
        ["System.Threading.Tasks.Task.Delay"] = "Wait.Seconds",
        ["System.Threading.Tasks.Task.Run"] = "Worker.Run",
        ["System.Threading.Tasks.Task.ConfigureAwait"] = "a plain await",
        ["System.Threading.CancellationTokenSource.CancelAfter"] = "Wait.Seconds and Cancel",
        ["System.DateTime.Now"] = "Clock.LocalNow",
        ["System.DateTime.UtcNow"] = "Clock.UtcNow",
        ["System.Random.Shared"] = "Dice",
    };

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => ImmutableArray.Create(Rule);

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterCompilationStartAction(start =>
        {
            // Runtime assemblies match by prefix, tests and benchmarks by their exact names; a
            // compilation without a name is checked.
            string assembly = start.Compilation.AssemblyName ?? "";
            if (assembly.StartsWith("Quandrel.Runtime") || assembly == "Quandrel.Tests" || assembly == "Quandrel.Benchmarks") return;
            start.RegisterSyntaxNodeAction(Check, SyntaxKind.SimpleMemberAccessExpression);
        });
    }

    private static void Check(SyntaxNodeAnalysisContext context)
    {
        var access = (MemberAccessExpressionSyntax)context.Node;
        // Comparing text is cheap and keeps the semantic model for accesses that might be in the
        // table.
        switch (access.Name.Identifier.ValueText)
        {
            case "Delay": case "Run": case "ConfigureAwait": case "CancelAfter": case "Now": case "UtcNow": case "Shared": break;
            default: return;
        }

        var member = context.SemanticModel.GetSymbolInfo(access).Symbol;
        if (member == null) return;
        // For a Task<int>, the original definition gives
        // "System.Threading.Tasks.Task<TResult>.ConfigureAwait"; the next step drops "<TResult>",
        // so that it meets the key for the plain Task.
        string name = member.ContainingType?.OriginalDefinition.ToDisplayString(SymbolDisplayFormat.CSharpErrorMessageFormat) + "." + member.Name;
        name = name.Replace("Task<TResult>", "Task");
        if (Instead.TryGetValue(name, out string? better))
            context.ReportDiagnostic(Diagnostic.Create(Rule, access.GetLocation(), member.ContainingType!.Name + "." + member.Name, better));
    }
}
