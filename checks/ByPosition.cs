/*
 * Reports as an error an assignment that sets more than two values from a tuple on its right. The
 * one registered action looks at the count first and then asks IsTuple about the left side. It
 * works on syntax alone and keeps no state.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Checks;

/// <summary>Two values can be swapped or set as a pair. From three on, nobody sees any more which one goes where.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class ByPosition : DiagnosticAnalyzer
{
    const int Most = 2;

    static readonly DiagnosticDescriptor tooMany =
        new("HH0003", "Values by position", $"This sets {{0}} values by their position, {Most} at most: give each a line", "Style",
            DiagnosticSeverity.Error, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = [tooMany];

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterSyntaxNodeAction(at =>
        {
            if (at.Node is AssignmentExpressionSyntax { Right: TupleExpressionSyntax { Arguments.Count: > Most and var count } } one && IsTuple(one.Left))
                at.ReportDiagnostic(Diagnostic.Create(tooMany, one.GetLocation(), count));
        }, SyntaxKind.SimpleAssignmentExpression);
    }

    /// <summary>
    /// (a, b, c) = (1, 2, 3) and var (a, b, c) = (1, 2, 3) are reported, while one = (1, 2, 3) sets
    /// a single variable and passes.
    /// </summary>
    static bool IsTuple(ExpressionSyntax left) =>
        left is TupleExpressionSyntax or DeclarationExpressionSyntax { Designation: ParenthesizedVariableDesignationSyntax };
}
