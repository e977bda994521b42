namespace Qorvel;

/// <summary>Takes the poses of a weapon to another one of its kind, and shifts them together.</summary>
public class weaponTransformInfoSystem : Behaviour
{
    public List<weaponsTransformInfo> weaponsTransformInfoList = [];
    public weaponTransformData mainWeaponTransformData;
    /// <summary>All weapons of a kind have the same.</summary>
    public int weaponID;

    /// <summary>For <see cref="addNewList"/>: whatever lies below it.</summary>
    public Transform newListToAddParent;
    public string newListToAddName = "";

    /// <summary>The weapon itself; found where it is missing.</summary>
    public Transform mainWeaponTransform;
    public List<Transform> mainWeaponPositionsParentThirdPerson = [], mainWeaponPositionChildsThirdPerson = [];
    public List<Transform> mainWeaponPositionsParentFirstPerson = [], mainWeaponPositionChildsFirstPerson = [];
    /// <summary>In the axes of the world.</summary>
    public Vector3 currentOffsetParentThirdPerson, currentOffsetParentFirstPerson;

    /// <summary>Poses that the last paste went through.</summary>
    [RunTime] public int numberOfElements;

    public void copyTransformValuesToBuffer()
    {
        if (mainWeaponTransformData is not { } buffer) return;

        if (buffer.weaponID != weaponID)
        {
            buffer.objectsTransformInfoList.Clear();
            buffer.weaponID = weaponID;
        }
        foreach (var list in weaponsTransformInfoList)
        {
            if (buffer.objectsTransformInfoList.Find(stored => stored.Name == list.Name) is not { } copy)
                buffer.objectsTransformInfoList.Add(copy = new() { Name = list.Name });
            copy.objectTransformInfoList.Clear();
            foreach (var place in list.objectTransformInfoList)
            {
                if (place == null) continue;

                var pose = objectTransformInfo.Of(place);
                copy.objectTransformInfoList.Add(pose);
                Log.Info($"Copied transform values of {place.SceneObject.Name}: {pose}");
            }
        }
    }

    public void pasteTransformValuesToBuffer()
    {
        if (mainWeaponTransformData is not { } buffer) return;

        if (buffer.weaponID != weaponID)
        {
            Log.Warning("WARNING: You are trying to use the stored positions from another weapon, make sure to make a note of the positions of this weapon "
                + "before pasting the new values.");
            return;
        }
        numberOfElements = 0;
        foreach (var list in weaponsTransformInfoList)
        {
            if (buffer.objectsTransformInfoList.Find(stored => stored.Name == list.Name) is not { } copy) continue;

            // places that are missing were not copied, either
            foreach (var (place, pose) in list.objectTransformInfoList.Where(place => place != null).Zip(copy.objectTransformInfoList))
            {
                numberOfElements++;
                pose.Lay(place);
                Log.Info($"Pasted transform values to {place.SceneObject.Name}: {pose}");
            }
        }
    }

    public void cleanPositionsOnScriptable()
    {
        if (mainWeaponTransformData is not { } buffer) return;

        buffer.weaponID = -1;
        buffer.objectsTransformInfoList.Clear();
    }

    public void addNewList()
    {
        if (newListToAddParent == null)
        {
            Log.Warning("WARNING: Please, configure a list name and set a parent to get it's child transform data.");
            return;
        }
        if (string.IsNullOrEmpty(newListToAddName))
        {
            newListToAddName = newListToAddParent.SceneObject.Name;
            Log.Info($"No name for the list used, using the name of the parent, called {newListToAddName}");
        }
        if (getListIndex(newListToAddName) >= 0)
        {
            Log.Warning(
                $"WARNING: A list called '{newListToAddName}' already exists! Configure a new list name and set a parent to get the child transform data.");
            return;
        }
        weaponsTransformInfoList.Add(new() { Name = newListToAddName, objectTransformInfoList = [.. Below(newListToAddParent)] });
        (newListToAddName, newListToAddParent) = ("", null);
    }

    public void addNewEmptyList() => weaponsTransformInfoList.Add(new() { Name = "New List" });
    public int getListIndex(string listName) => weaponsTransformInfoList.FindIndex(list => list.Name == listName);

    public void removeElementFromWeaponsTransformInfoList(int listIndex, int elementIndex)
    {
        if (weaponsTransformInfoList.ElementAtOrDefault(listIndex) is { } list && elementIndex >= 0 && elementIndex < list.objectTransformInfoList.Count)
            list.objectTransformInfoList.RemoveAt(elementIndex);
    }

    static IEnumerable<Transform> Below(Transform parent) => parent.SceneObject.GetAllBelow<Transform>(inactiveToo: true).Where(place => place != parent);

    public void getMainWeaponPositionChildsThirdPerson() => mainWeaponPositionChildsThirdPerson = Children(mainWeaponPositionsParentThirdPerson);
    public void getMainWeaponPositionChildsFirstPerson() => mainWeaponPositionChildsFirstPerson = Children(mainWeaponPositionsParentFirstPerson);

    // one of the parents may lie below another
    static List<Transform> Children(List<Transform> parents) => [.. parents.Where(parent => parent != null).SelectMany(Below).Distinct().Except(parents)];

    public void setCurrentOffsetParentOnThirdPerson() => setCurrentOffsetParentOnThirdPersonWithOffsetValue(currentOffsetParentThirdPerson);

    public void setCurrentOffsetParentOnThirdPersonWithOffsetValue(Vector3 offset)
    {
        checkMainWeaponTransformNull();
        Shift([.. mainWeaponPositionChildsThirdPerson, mainWeaponTransform], offset);
    }

    public void setCurrentOffsetParentOnFirstPerson() => Shift(mainWeaponPositionChildsFirstPerson, currentOffsetParentFirstPerson);

    static void Shift(List<Transform> places, Vector3 offset)
    {
        // read first: what lies below another one of them goes along with it, and must not go twice as far
        foreach (var (place, position) in places.Where(place => place != null).Select(place => (place, place.Position)).ToArray())
            place.Position = position + offset;
    }

    public void checkMainWeaponTransformNull()
    {
        if (mainWeaponTransform == null) mainWeaponTransform = SceneObject.GetBelow<playerWeaponSystem>(inactiveToo: true)?.Transform;
    }

    /// <summary>Has the weapon put away where it is now.</summary>
    public void adjustDrawKeepPositionToWeaponPosition()
    {
        checkMainWeaponTransformNull();
        if (Get<IKWeaponSystem>() is not { } weapon || mainWeaponTransform == null) return;

        weapon.thirdPersonWeaponInfo.keepPosition?.SetPose(mainWeaponTransform.Position, mainWeaponTransform.Rotation);
        weapon.firstPersonWeaponInfo.keepPosition?.SetPose(mainWeaponTransform.Position, mainWeaponTransform.Rotation);
    }

    public class weaponsTransformInfo
    {
        public string Name = "";
        public List<Transform> objectTransformInfoList = [];
    }
}
