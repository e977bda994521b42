/*
 * Reports an error for a documentation summary whose text begins with "The same". It reads each
 * file as plain lines instead of walking the syntax tree, and remembers from one line to the next
 * only whether a summary has just been opened.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Checks;

/// <summary>An editor shows a summary alone, and nobody knows there which other one "The same" means.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class AloneToo : DiagnosticAnalyzer
{
    const string Opens = "/// <summary>", Refers = "The same";

    static readonly DiagnosticDescriptor refers =
        new("HH0004", "Summary that refers to another", "Say what it is: an editor shows this summary without the one above", "Style",
            DiagnosticSeverity.Error, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = [refers];

    public override void Initialize(AnalysisContext context)
    {
        // Files may be checked at the same time, which works because the callback keeps its state
        // in locals.
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterSyntaxTreeAction(file =>
        {
            var text = file.Tree.GetText();
            bool opened = false;
            foreach (var line in text.Lines)
            {
                string said = text.ToString(line.Span).Trim();
                // Matches the words right behind the tag, or on the next line if the tag stood
                // alone; further lines of a summary may begin with them.
                if (said.StartsWith(Opens + Refers) || opened && said.StartsWith("/// " + Refers))
                    file.ReportDiagnostic(Diagnostic.Create(refers, Location.Create(file.Tree, line.Span)));
                opened = said == Opens;
            }
        });
    }
}
