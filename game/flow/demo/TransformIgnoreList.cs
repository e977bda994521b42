/// <summary>All objects below some chosen ones, the chosen included.</summary>
public class TransformIgnoreList : Behaviour
{
    public List<Transform> childsToIgnore = [];
    public List<Transform> objectsToIgnoreChildren = [];
    public int numberOfChilds;

    public void setChildrenList()
    {
        objectsToIgnoreChildren.Clear();
        foreach (var root in childsToIgnore) root.SceneObject.GetAllBelow(objectsToIgnoreChildren, inactiveToo: true);
        numberOfChilds = objectsToIgnoreChildren.Count;
    }

    public void removeChildList()
    {
        objectsToIgnoreChildren.Clear();
        numberOfChilds = 0;
    }

    public List<Transform> getChildrenList() => objectsToIgnoreChildren;
}
