namespace Qorvel;

/// <summary>Which pickups chests and drops mean.</summary>
static class Loot
{
    public static List<pickUpElementInfo> Catalogue => Qorvel_Utils.Manager<pickUpManager>()?.mainPickUpList ?? [];

    public static List<pickUpElementInfo.pickUpTypeElementInfo> KindsOf(string category, int index) =>
        (category != "" ? Catalogue.Find(c => c.pickUpType == category) : Catalogue.ElementAtOrDefault(index))?.pickUpTypeList;

    /// <summary>By name where there is one, so that a list outlives a new order. What the catalogue doesn't know may be an object that can be owned.</summary>
    public static SceneObject Find(string category, int categoryIndex, string name, int index)
    {
        var kinds = KindsOf(category, categoryIndex);
        return name == "" ? kinds?.ElementAtOrDefault(index)?.pickUpObject
            : kinds?.Find(kind => kind.Name == name)?.pickUpObject ?? Qorvel_Utils.getInventoryPrefabByName(name);
    }

    public static SceneObject AnyOf(List<pickUpElementInfo.pickUpTypeElementInfo> kinds) => kinds is { Count: > 0 } ? Chance.Pick(kinds).pickUpObject : null;

    /// <summary>Both ends can come.</summary>
    public static int Draw(Vector2 limits) => Chance.Range((int)limits.X, Math.Max((int)limits.X, (int)limits.Y) + 1);
}
