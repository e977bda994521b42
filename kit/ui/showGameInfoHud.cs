/*
 * Finds HUD objects in a list of named groups, each with its own named elements, so that callers
 * need to know only strings. getHudElement asks getHudElements for a single name, while
 * getHudElementParent returns the panel of a group. A panel made from a template is kept in
 * hudParent, and later requests get the same one.
 */
namespace Qorvel;

/// <summary>Finds parts of the HUD by name.</summary>
public class showGameInfoHud : Behaviour
{
    public enum elementType { Text, Slider, Panel }

    public List<hudElementInfo> hudElements = [];

    /// <summary>
    /// Null if nothing matches; among several matches the first in the list wins.
    /// </summary>
    public SceneObject getHudElement(string parentName, string elementName) => getHudElements(parentName, [elementName]).FirstOrDefault();

    /// <summary>
    /// Results follow the order of the list, not of elementNames, and unknown names are left out,
    /// so asking for three names may give two objects. If groups share a name, all of them are
    /// searched.
    /// </summary>
    public List<SceneObject> getHudElements(string parentName, List<string> elementNames) =>
        [.. hudElements.Where(g => g.name == parentName).SelectMany(g => g.rectTransformList).Where(e => elementNames.Contains(e.name))
            .Select(e => e.rectTransform.SceneObject)];

    /// <summary>The panel of a group, made from its template when somebody first asks for it.</summary>
    public SceneObject getHudElementParent(string mainPanelName)
    {
        if (hudElements.Find(g => g.name == mainPanelName) is not { } group) return null;
        // Ends here with null if there is no panel yet and the group may not spawn one or has no
        // template.
        if (group.hudParent != null || !group.spawnPanelPrefab || group.panelPrefabToSpawn == null) return group.hudParent;

        group.hudParent = group.panelPrefabToSpawn.Clone(group.setPanelMainParent ? group.panelMainParent : null);
        group.hudParent.Name = mainPanelName;
        group.hudParent.Active = true;
        return group.hudParent;
    }

    /// <summary>Elements that belong together.</summary>
    public class hudElementInfo
    {
        public string name;
        public SceneObject hudParent;
        public bool spawnPanelPrefab;
        public SceneObject panelPrefabToSpawn;
        public bool setPanelMainParent;
        public Transform panelMainParent;
        public List<rectTransformInfo> rectTransformList = [];
    }

    public class rectTransformInfo
    {
        public string name;
        public Pane rectTransform;
        public elementType hudElementyType;
    }
}
