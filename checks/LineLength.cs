/*
 * Reports each line of more than 160 characters as an error, from the text of the syntax tree
 * alone and without state between files.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Text;

namespace Checks;

/// <summary>A line has to fit beside another file on one screen.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class LineLength : DiagnosticAnalyzer
{
    const int Most = 160;

    static readonly DiagnosticDescriptor tooLong =
        new("HH0001", "Long line", $"This line has {{0}} characters, {Most} at most", "Style", DiagnosticSeverity.Error, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = [tooLong];

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterSyntaxTreeAction(file =>
        {
            // The span leaves out the line break. Only what is too much gets marked: of 165
            // characters the last 5, while the message gives all 165.
            foreach (var line in file.Tree.GetText().Lines)
                if (line.Span.Length > Most)
                    file.ReportDiagnostic(Diagnostic.Create(tooLong, Location.Create(file.Tree, TextSpan.FromBounds(line.Start + Most, line.End)),
                        line.Span.Length));
        });
    }
}
