/*
 * Reports error QR005 where an instance method in a Content folder changes a member declared in a
 * Scripts folder. Check takes assignments apart and the second registration handles ++ and --;
 * both hand the changed target to Look, which makes the decision. Look tests syntax and path
 * before it asks the semantic model.
 */
namespace Quandrel.Checks;

using System.Collections.Immutable;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

/// <summary>
/// What a game looks like watches its rules and never changes them: a component in Content/ sets no value of a type in Scripts/. What builds a
/// thing may set it up: static methods and initialisers.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class WatchingContentAnalyzer : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor Rule = new DiagnosticDescriptor(
        "QR005", "The look changes a rule", "{0} belongs to the rules: watch it, or let the rules change it", "House",
        DiagnosticSeverity.Error, true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => ImmutableArray.Create(Rule);

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterSyntaxNodeAction(
            Check, SyntaxKind.SimpleAssignmentExpression, SyntaxKind.AddAssignmentExpression, SyntaxKind.SubtractAssignmentExpression,
            SyntaxKind.MultiplyAssignmentExpression, SyntaxKind.DivideAssignmentExpression, SyntaxKind.CoalesceAssignmentExpression);
        // The operand is the only child node, since the operator is a token, so First finds it on
        // either side of the operator.
        context.RegisterSyntaxNodeAction(
            static context => Look(context, context.Node, context.Node.ChildNodes().OfType<ExpressionSyntax>().First()),
            SyntaxKind.PreIncrementExpression, SyntaxKind.PreDecrementExpression, SyntaxKind.PostIncrementExpression,
            SyntaxKind.PostDecrementExpression);
    }

    private static void Check(SyntaxNodeAnalysisContext context)
    {
        var assignment = (AssignmentExpressionSyntax)context.Node;
        // In new Unit { Health = 3 } the assignment's parent is the initialiser: that is setting
        // up, not changing.
        if (assignment.Parent is InitializerExpressionSyntax) return;
        // For (a.X, b.Y) = (1, 2) each element is looked at, and reported, on its own.
        if (assignment.Left is TupleExpressionSyntax several)
            foreach (var one in several.Arguments) Look(context, assignment, one.Expression);
        else Look(context, assignment, assignment.Left);
    }

    private static void Look(SyntaxNodeAnalysisContext context, SyntaxNode change, ExpressionSyntax target)
    {
        // Only a target with a receiver counts, such as unit.Health; a bare name passes.
        if (target is not MemberAccessExpressionSyntax || !LiesIn(change.SyntaxTree, "/Content/")) return;
        // Constructors and property accessors have no method declaration around them and pass.
        // Code in a lambda counts as part of the method that holds it.
        var method = change.FirstAncestorOrSelf<MethodDeclarationSyntax>();
        if (method == null || method.Modifiers.Any(SyntaxKind.StaticKeyword)) return;
        var member = context.SemanticModel.GetSymbolInfo(target).Symbol;
        // Adding a handler to an event is a way of watching, although += is an assignment.
        if (member == null || member is IEventSymbol) return;
        // The file that declares the member decides. A symbol read from metadata has no such place
        // and passes.
        if (!member.DeclaringSyntaxReferences.Any(static place => LiesIn(place.SyntaxTree, "/Scripts/"))) return;
        context.ReportDiagnostic(Diagnostic.Create(Rule, target.GetLocation(), member.ContainingType.Name + "." + member.Name));
    }

    /// <summary>
    /// The slashes on both sides keep a folder such as /ContentTools/ from matching.
    /// </summary>
    private static bool LiesIn(SyntaxTree tree, string folder) => tree.FilePath.Replace('\\', '/').Contains(folder);
}
