/*
 * Reports a using as an error when the project already has it globally, when the file's only
 * namespace lies within it, or when the file contains none of the names it offers. The global
 * usings are gathered once as a compilation starts; then each file is checked, possibly beside
 * others, with that set and a cache of offered names in common. A matching name is enough to keep
 * a using, whatever it means there.
 */
using System.Collections.Concurrent;
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Checks;

/// <summary>
/// Finds each using of which a file names nothing, and those that hold anyway: for the whole project, or for its namespace. It only compares names,
/// because asking the compiler what each of them means takes as long as compiling.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class UselessUsing : DiagnosticAnalyzer
{
    static readonly DiagnosticDescriptor useless =
        new("HH0002", "Useless using", "Nothing here needs this using", "Style", DiagnosticSeverity.Error, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = [useless];

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterCompilationStartAction(start =>
        {
            var everywhere = start.Compilation.SyntaxTrees.SelectMany(tree => Usings(tree.GetRoot()))
                .Where(u => u.GlobalKeyword.IsKind(SyntaxKind.GlobalKeyword)).Select(Text).ToHashSet();
            // Made anew for each compilation, to which its symbols belong. Two files may work out
            // the same entry at once, but they get equal sets, and nobody changes these
            // afterwards.
            ConcurrentDictionary<ISymbol, HashSet<string>> known = new(SymbolEqualityComparer.Default);
            start.RegisterSemanticModelAction(file =>
            {
                var root = file.SemanticModel.SyntaxTree.GetRoot(file.CancellationToken);
                // Filled at the first using that isn't global, so a file without one is spared the
                // walk through its tokens.
                HashSet<string> named = null;
                foreach (var one in Usings(root).Where(u => !u.GlobalKeyword.IsKind(SyntaxKind.GlobalKeyword)))
                {
                    named ??= Named(root);
                    if (everywhere.Contains(Text(one)) || IsAround(one, root) || !IsNeeded(one, file.SemanticModel, named, known))
                        file.ReportDiagnostic(Diagnostic.Create(useless, one.GetLocation()));
                }
            });
        });
    }

    /// <summary>
    /// Covers the usings of the file and of the namespaces directly in it, not those of namespaces
    /// nested deeper.
    /// </summary>
    static IEnumerable<UsingDirectiveSyntax> Usings(SyntaxNode root) =>
        root is CompilationUnitSyntax unit ? unit.Usings.Concat(unit.Members.OfType<BaseNamespaceDeclarationSyntax>().SelectMany(space => space.Usings)) : [];

    /// <summary>Without "global" before it, which a project's own usings have.</summary>
    static string Text(UsingDirectiveSyntax one) => $"{one.StaticKeyword}{one.Alias}{one.NamespaceOrType}".Replace("global::", "");

    /// <summary>
    /// Within namespace Checks.Sub all of Checks is visible anyway. The dots at the end compare
    /// whole parts: "Checks.Sub." starts with "Checks.", "Checksum." doesn't. Attributes or a
    /// second member at the top stand outside the namespace and may need the using, so then the
    /// answer is no.
    /// </summary>
    static bool IsAround(UsingDirectiveSyntax one, SyntaxNode root) =>
        root is CompilationUnitSyntax { AttributeLists.Count: 0, Members: [BaseNamespaceDeclarationSyntax space] }
            && $"{space.Name}.".StartsWith($"{Text(one)}.");

    /// <summary>All names in a file, those in references of comments too.</summary>
    static HashSet<string> Named(SyntaxNode root)
    {
        HashSet<string> all = ["Add", "Deconstruct", "GetAwaiter", "GetEnumerator"]; // these are called without being named
        // Usings are left out, or each would count as a use of its own name.
        foreach (var token in root.DescendantTokens(node => node is not UsingDirectiveSyntax))
        {
            if (token.IsKind(SyntaxKind.IdentifierToken)) all.Add(token.ValueText);
            if (!token.HasLeadingTrivia) continue;
            foreach (var comment in token.LeadingTrivia)
                if (comment.IsKind(SyntaxKind.SingleLineCommentTrivia) && comment.ToString() is var text && text.Contains("cref="))
                    all.UnionWith(text.Split('"', '.', '(', '{'));
        }
        return all;
    }

    /// <summary>
    /// An alias is needed when its name occurs. A using that can't be resolved counts as needed and
    /// isn't reported.
    /// </summary>
    static bool IsNeeded(UsingDirectiveSyntax one, SemanticModel model, HashSet<string> named, ConcurrentDictionary<ISymbol, HashSet<string>> known) =>
        one.Alias is { } alias ? named.Contains(alias.Name.Identifier.ValueText)
            : model.GetSymbolInfo(one.NamespaceOrType).Symbol is not INamespaceOrTypeSymbol from || known.GetOrAdd(from, _ => Offered(from)).Overlaps(named);

    /// <summary>What can be named without its namespace or class after such a using.</summary>
    static HashSet<string> Offered(INamespaceOrTypeSymbol from)
    {
        HashSet<string> names = [];
        if (from is INamedTypeSymbol type)
            for (var at = type; at is not null; at = at.BaseType)
                names.UnionWith(at.GetMembers().Where(member => member.IsStatic || member is INamedTypeSymbol).Select(member => member.Name));
        else
            foreach (var one in from.GetTypeMembers())
            {
                names.Add(one.Name);
                // [Obsolete] stands for ObsoleteAttribute, so both spellings count.
                if (one.Name.EndsWith("Attribute")) names.Add(one.Name[..^"Attribute".Length]);
                // An extension method is called without its class being named. The flag spares a
                // look through the members of types that have none.
                if (one.MightContainExtensionMethods)
                    names.UnionWith(one.GetMembers().OfType<IMethodSymbol>().Where(m => m.IsExtensionMethod).Select(m => m.Name));
            }
        return names;
    }
}
