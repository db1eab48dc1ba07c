/*
 * Reports null tests on runtime objects that would miss a destroyed one. Initialize looks up the
 * root type once for a compilation and registers Check for five kinds of syntax. Check finds the
 * tested expression, leaves out results of calls, and reports the rest if IsRuntimeObject finds
 * the root among the type's ancestors. HasNullArm and TestsForNull decide whether a pattern asks
 * for null at all.
 */
namespace Quandrel.Checks;

using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

/// <summary>
/// A destroyed object reads as none only through ==, != and IsAlive(). Every other null test is an error on objects of the
/// runtime, unless it tests what a call has just returned: lookups never answer with a destroyed object.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class DestroyedObjectAnalyzer : DiagnosticAnalyzer
{
    /// <summary>
    /// The message takes two values from Check, the operator and the type's name, as in: '?.' does
    /// not see that a SceneObject was destroyed.
    /// </summary>
    private static readonly DiagnosticDescriptor Rule = new DiagnosticDescriptor(
        "QR001", "This null test does not see destroyed objects",
        "'{0}' does not see that a {1} was destroyed: compare with == null or ask IsAlive()", "Runtime", DiagnosticSeverity.Error, true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => ImmutableArray.Create(Rule);

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        // Check may run on several threads at once, so it must not keep changing state between
        // calls.
        context.EnableConcurrentExecution();
        context.RegisterCompilationStartAction(start =>
        {
            var root = start.Compilation.GetTypeByMetadataName("Quandrel.Runtime.RuntimeObject");
            // A project that does not know the runtime has nothing to check, so no action is
            // registered.
            if (root == null) return;
            start.RegisterSyntaxNodeAction(node => Check(node, root),
                SyntaxKind.IsPatternExpression, SyntaxKind.ConditionalAccessExpression, SyntaxKind.CoalesceExpression,
                SyntaxKind.CoalesceAssignmentExpression, SyntaxKind.SwitchExpression);
        });
    }

    private static void Check(SyntaxNodeAnalysisContext context, INamedTypeSymbol root)
    {
        ExpressionSyntax tested;
        string how;
        switch (context.Node)
        {
            // Patterns and switches need a look inside, as many of them do not ask for null; the
            // three operators test for it by their nature.
            case IsPatternExpressionSyntax test when TestsForNull(test.Pattern): (tested, how) = (test.Expression, "is"); break;
            case ConditionalAccessExpressionSyntax access: (tested, how) = (access.Expression, "?."); break;
            case BinaryExpressionSyntax coalesce: (tested, how) = (coalesce.Left, "??"); break;
            case AssignmentExpressionSyntax assign: (tested, how) = (assign.Left, "??="); break;
            case SwitchExpressionSyntax choice when HasNullArm(choice): (tested, how) = (choice.GoverningExpression, "switch"); break;
            default: return;
        }

        while (tested is ParenthesizedExpressionSyntax inner) tested = inner.Expression;
        // Parentheses are gone by now, so (Find()) ?? other is let through like Find() ?? other.
        if (tested is InvocationExpressionSyntax || tested is AwaitExpressionSyntax) return;
        // In a?.Find() ?? b the ?? tests what Find returned and is let through. The ?. inside is a
        // node of its own, and a is checked when its turn comes.
        if (tested is ConditionalAccessExpressionSyntax chain && chain.WhenNotNull is InvocationExpressionSyntax) return;
        var type = context.SemanticModel.GetTypeInfo(tested).Type;
        if (type == null || !IsRuntimeObject(type, root)) return;
        context.ReportDiagnostic(Diagnostic.Create(Rule, context.Node.GetLocation(), how, type.Name));
    }

    private static bool HasNullArm(SwitchExpressionSyntax choice)
    {
        // One arm is enough, and a { } arm counts as well as a null arm.
        foreach (var arm in choice.Arms)
            if (TestsForNull(arm.Pattern)) return true;
        return false;
    }

    /// <summary>A pattern that asks for null or for "anything but null"; tests for another type are none of our business.</summary>
    private static bool TestsForNull(PatternSyntax pattern)
    {
        switch (pattern)
        {
            case ConstantPatternSyntax constant: return constant.Expression.IsKind(SyntaxKind.NullLiteralExpression);
            // Looks through the "not", so "is not null" ends at the null literal and counts.
            case UnaryPatternSyntax not: return TestsForNull(not.Pattern);
            // Without a type, as in { } or { Name: "x" }, the pattern matches whatever is not
            // null; with one, as in Sofa { }, it is a test for a type.
            case RecursivePatternSyntax any: return any.Type == null;
            case ParenthesizedPatternSyntax inner: return TestsForNull(inner.Pattern);
            default: return false;
        }
    }

    private static bool IsRuntimeObject(ITypeSymbol type, INamedTypeSymbol root)
    {
        // A type parameter has no base type to climb, so its constraints answer for it. The call
        // repeats itself for T : U where U : SceneObject.
        if (type is ITypeParameterSymbol parameter)
        {
            foreach (var constraint in parameter.ConstraintTypes)
                if (IsRuntimeObject(constraint, root)) return true;
            return false;
        }

        // Starts at the type itself, so the root counts as a runtime object too.
        for (var at = type; at != null; at = at.BaseType)
            if (SymbolEqualityComparer.Default.Equals(at, root)) return true;
        return false;
    }
}
