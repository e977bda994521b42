namespace Qorvel;

/// <summary>The blade of whoever fights: each cut strikes all that is in a flat box, once.</summary>
public class sliceSystem : cuttingTool
{
    /// <summary>Half of it.</summary>
    public Vector3 cutOverlapBoxSize = new(5, .1f, 5);
    public bool useObjectsToIgnoreList;
    public List<SceneObject> objectsToIgnoreList = [];
    public List<sliceTransformValuesInfo> sliceTransformValuesInfoList = [];
    /// <summary>Whoever cuts; he isn't cut himself.</summary>
    public SceneObject playerGameObject;

    /// <summary>Somebody was truly cut. A thrown weapon flies on.</summary>
    [RunTime] public bool objectsDetectedOnLastSlice;

    readonly List<Collider> hits = [];
    readonly HashSet<SceneObject> struck = [];
    readonly List<SceneObject> found = [];
    Place? customPlace;
    Vector3 customBox;

    protected override SceneObject Owner => playerGameObject == null ? SceneObject : playerGameObject;

    public void activateCut() => Cut(ignoreTimeBulletOnRegularSlice);
    /// <summary>For an attack or a throw, which may slow the game down.</summary>
    public void activateCutExternally() => Cut(keepsTime: false);

    /// <summary>Of the next cut alone.</summary>
    public void setCustomCutTransformValues(Vector3 newCutOverlapBoxSize, Transform newcutPositionTransform, Transform newCutDirectionTransform,
        Transform newPlaneDefiner1, Transform newPlaneDefiner2, Transform newPlaneDefiner3)
    {
        customPlace = newcutPositionTransform == null ? OwnPlace
            : Place.Of(newcutPositionTransform, newCutDirectionTransform, newPlaneDefiner1, newPlaneDefiner2, newPlaneDefiner3);
        customBox = newCutOverlapBoxSize;
    }

    /// <summary>Cuts at once, as the record of this name says.</summary>
    public void setCustomSliceTransformValues(string sliceInfoName)
    {
        if (sliceTransformValuesInfoList.Find(info => info.Name == sliceInfoName) is not { sliceInfoEnabled: true } info) return;

        setCustomCutTransformValues(info.cutOverlapBoxSize, info.cutPositionTransform, info.cutDirectionTransform, info.planeDefiner1,
            info.planeDefiner2, info.planeDefiner3);
        activateCut();
    }

    void Cut(bool keepsTime)
    {
        var at = customPlace ?? OwnPlace;
        var box = customPlace is null ? cutOverlapBoxSize : customBox;
        (customPlace, objectsDetectedOnLastSlice) = (null, false);
        hits.Clear();
        struck.Clear();
        found.Clear();
        Physics.OverlapBox(at.Position, box, at.Rotation, hits, targetToDamageLayer, triggers: false);

        // whatever is called by a cut may cut again
        for (int i = 0; i < hits.Count; i++)
        {
            if (hits[i] == null) continue;

            var met = hits[i].SceneObject;
            var whole = applyDamage.getCharacterOrVehicle(met) ?? met;
            if (IsOwn(met, whole, at.Blade) || useObjectsToIgnoreList && objectsToIgnoreList.Contains(met)) continue;

            found.Add(met);
            // of the dead, each limb counts
            bool isNew = !struck.Contains(whole) && struck.Add(applyDamage.checkIfDead(met) ? met : whole);
            if (isNew && Strike(met, at, keepsTime)) objectsDetectedOnLastSlice = true;
        }
    }

    bool IsOwn(SceneObject met, SceneObject whole, Transform blade) => blade.IsBelow(met.Transform) || whole == Owner || met.Transform.IsBelow(Owner.Transform);

    /// <summary>What was in reach of the last cut; nothing for who asks again.</summary>
    public List<SceneObject> getLastCollidersListDetected()
    {
        List<SceneObject> last = [.. found];
        found.Clear();
        return last;
    }

    public bool anyObjectDetectedOnLastSlice() => objectsDetectedOnLastSlice;

    /// <summary>Another way to cut.</summary>
    public class sliceTransformValuesInfo
    {
        public string Name = "";
        public bool sliceInfoEnabled;
        public Vector3 cutOverlapBoxSize = new(5, .1f, 5);
        public Transform cutPositionTransform, cutDirectionTransform, planeDefiner1, planeDefiner2, planeDefiner3;
    }
}
