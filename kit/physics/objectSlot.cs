namespace Qorvel;

/// <summary>Knows the things that belong into it: one alone, or all that go by a name.</summary>
public abstract class objectSlot : Behaviour
{
    /// <summary>Only this one.</summary>
    public bool useCertainObjectToPlace;
    public SceneObject certainObjectToPlace;
    public string objectNameToPlace = "";
    public bool useObjectNameListToPlace;
    public List<string> objectNameListToPlace = [];

    /// <summary>The thing to which this part belongs, if it fits.</summary>
    public SceneObject canBeDragged(SceneObject objectToCheck)
    {
        if (objectToCheck == null) return null;
        if (useCertainObjectToPlace)
            return certainObjectToPlace != null && (objectToCheck == certainObjectToPlace || objectToCheck.Transform.IsBelow(certainObjectToPlace.Transform))
                ? certainObjectToPlace : null;

        return objectToCheck.Get<objectToPlaceSystem>() is { } fitting
            && (useObjectNameListToPlace ? objectNameListToPlace.Contains(fitting.objectName) : fitting.objectName == objectNameToPlace) ? objectToCheck : null;
    }
}
