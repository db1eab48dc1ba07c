/*
 * Reports error QR002 at the async keyword of a lambda or anonymous method that becomes a delegate
 * returning void. Check looks at the syntax first and asks the semantic model only about functions
 * that are async.
 */
namespace Quandrel.Checks;

using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

/// <summary>An async lambda where no task is expected runs with nobody to await it, and its failure goes nowhere.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class LostTaskAnalyzer : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor Rule = new DiagnosticDescriptor(
        "QR002", "Nobody awaits this async lambda",
        "Nobody awaits this async lambda: call an async method and Forget() it, or take a delegate that returns a task", "Runtime",
        DiagnosticSeverity.Error, true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => ImmutableArray.Create(Rule);

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterSyntaxNodeAction(
            Check, SyntaxKind.ParenthesizedLambdaExpression, SyntaxKind.SimpleLambdaExpression, SyntaxKind.AnonymousMethodExpression);
    }

    private static void Check(SyntaxNodeAnalysisContext context)
    {
        var lambda = (AnonymousFunctionExpressionSyntax)context.Node;
        // Without the modifier, AsyncKeyword is an empty token of another kind, not null.
        if (!lambda.AsyncKeyword.IsKind(SyntaxKind.AsyncKeyword)) return;
        // The delegate that the lambda is converted to decides, not its body: as an Action it is
        // reported, as a Func<Task> it is not. Where the target is no delegate,
        // DelegateInvokeMethod is null and the pattern fails.
        if (context.SemanticModel.GetTypeInfo(lambda).ConvertedType is INamedTypeSymbol { DelegateInvokeMethod: { ReturnsVoid: true } })
            context.ReportDiagnostic(Diagnostic.Create(Rule, lambda.AsyncKeyword.GetLocation()));
    }
}
