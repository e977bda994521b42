namespace Qorvel;

/// <summary>What a designer has put into a bag, a shop or a chest. A newer version of the game may give more.</summary>
sealed class Assortment(IEnumerable<inventoryListElement> given)
{
    readonly List<inventoryListElement> all = [.. given ?? []];

    /// <summary>For the record, so that nobody gets a thing twice.</summary>
    public List<string> Names => all.ConvertAll(NameOf);

    /// <param name="known">The names of the version that saved; null in older files, which tell nothing about it.</param>
    public List<inventoryListElement> Since(List<string> known) => known is null ? [] : all.FindAll(one => !known.Contains(NameOf(one)));

    static string NameOf(inventoryListElement one) => string.IsNullOrEmpty(one.inventoryObjectName) ? one.Name : one.inventoryObjectName;
}
