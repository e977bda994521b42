namespace Qorvel;

/// <summary>A place where two can do something together: a lever that is too heavy for one, a wall that needs a leg-up.</summary>
public class sharedActionZone : Behaviour
{
    public bool sharedActionZoneEnabled = true;
    public string sharedActionName = "";
    public bool disableSharedActionZoneAfterUse;

    /// <summary>The player has the first part, whoever asks; else whom the one who asks has with him.</summary>
    public bool setPlayerAsFirstCharacter;
    /// <summary>But not when it is the player who asks.</summary>
    public bool setAIAsFirstCharacterIfSignalOwner;

    public bool useSharedActionContent = true;
    public sharedActionContent mainSharedActionContent;
    /// <summary>Made here when there is no other.</summary>
    public SceneObject sharedActionContentPrefab;

    // metres to either side within which it happens nearer to whoever it is at; least and most
    public bool useZonePositionRange;
    public Vector2 xRange, zRange;
    /// <summary>Degrees to either side.</summary>
    public bool useZoneRotationRange;
    public float rotationRange;
    /// <summary>It is turned to this place, not to the other character.</summary>
    public bool useCustomSharedZoneRotationCenter;
    public Transform customSharedZoneTransform;

    public float maxDistanceToUseSharedActionZone;
    /// <summary>A box that is longer one way than the other will do as well.</summary>
    public bool useMaxDistanceXZToUseSharedActionZone;
    public float maxDistanceXToUseSharedActionZone, maxDistanceZToUseSharedActionZone;

    // how near each has to stand to his place, and how well he has to look where he will look there
    public bool useMinDistanceToActivateActionFirstCharacter;
    public float minDistanceToActivateActionFirstCharacter;
    public bool useMinAngleToActivateActionFirstCharacter;
    public float minAngleToActivateActionFirstCharacter;
    public bool useMinDistanceToActivateActionSecondCharacter;
    public float minDistanceToActivateActionSecondCharacter;
    public bool useMinAngleToActivateActionSecondCharacter;
    public float minAngleToActivateActionSecondCharacter;
    /// <summary>Between the line from one to the other and where the place looks.</summary>
    public bool useMinAngleToActivateActionOnCharactersDirection;
    public float minAngleToActivateActionOnCharactersDirection;

    Vector3? initialPosition, initialEuler;

    protected override void OnEnable()
    {
        var manager = getSharedActionManagerrOnScene();
        if (!manager.sharedActionZoneList.Contains(this)) manager.sharedActionZoneList.Add(this);
    }

    protected override void OnDestroy() => sharedActionZoneManager.Instance?.sharedActionZoneList.Remove(this);

    public static sharedActionZoneManager getSharedActionManagerrOnScene()
    {
        if (sharedActionZoneManager.Instance is { } known) return known;
        if (Scenes.Find<sharedActionZoneManager>() is { } standing) return standing;

        sharedActionZoneManager manager = new();
        Scenes.Current.Add(new("Shared Action Zone Manager") { manager });
        return manager;
    }

    public void spawnSharedActionObjectOnScene()
    {
        if (mainSharedActionContent != null || sharedActionContentPrefab == null) return;

        var made = sharedActionContentPrefab.Clone(Transform.Position, Transform.Rotation);
        made.Transform.SetParent(Transform);
        mainSharedActionContent = made.Get<sharedActionContent>();
    }

    public void storeInitialPosition()
    {
        spawnSharedActionObjectOnScene();
        var place = mainSharedActionContent == null ? Transform : mainSharedActionContent.Transform;
        initialPosition ??= place.Position;
        initialEuler ??= place.Angles;
    }

    /// <summary>Of its content, as the designer has placed it.</summary>
    public Vector3 getInitialPosition() => initialPosition ?? -Vector3.One;
    public Vector3 getInitialEuler() => initialEuler ?? -Vector3.One;

    public void setSharedActionZoneEnabledState(bool state) => sharedActionZoneEnabled = state;
    public bool isSharedActionZoneEnabled() => sharedActionZoneEnabled;
    public void setDisableSharedActionZoneAfterUseState(bool state) => disableSharedActionZoneAfterUse = state;
    public string getSharedActionName() => sharedActionName;
    public bool isUseSharedActionContentActive() => useSharedActionContent;
    public sharedActionContent getSharedActionContent() => mainSharedActionContent;
    public bool getSetPlayerAsFirstCharacter() => setPlayerAsFirstCharacter;
    public bool getSetAIAsFirstCharacterIfSignalOwner() => setAIAsFirstCharacterIfSignalOwner;
    public float getMaxDistanceToUseSharedActionZone() => maxDistanceToUseSharedActionZone;

    internal bool IsInBox(Vector3 way) => useMaxDistanceXZToUseSharedActionZone
        && MathF.Abs(way.X) <= maxDistanceXToUseSharedActionZone && MathF.Abs(way.Z) <= maxDistanceZToUseSharedActionZone;

    internal Vector3 Within(Vector3 place)
    {
        var middle = getInitialPosition();
        return new(Math.Clamp(place.X, middle.X + xRange.X, middle.X + xRange.Y), middle.Y, Math.Clamp(place.Z, middle.Z + zRange.X, middle.Z + zRange.Y));
    }

    internal bool SuitsFirst(SceneObject who) => Suits(who, mainSharedActionContent.firstCharacterActionSystem,
        useMinDistanceToActivateActionFirstCharacter, minDistanceToActivateActionFirstCharacter,
        useMinAngleToActivateActionFirstCharacter, minAngleToActivateActionFirstCharacter);

    internal bool SuitsSecond(SceneObject who) => Suits(who, mainSharedActionContent.secondCharacterActionSystem,
        useMinDistanceToActivateActionSecondCharacter, minDistanceToActivateActionSecondCharacter,
        useMinAngleToActivateActionSecondCharacter, minAngleToActivateActionSecondCharacter);

    static bool Suits(SceneObject who, actionSystem part, bool near, float metres, bool faces, float degrees) =>
        part != null && (!near || Vector3.Distance(who.Transform.Position, part.Transform.Position) <= metres)
        && (!faces || playerActionSystem.Faces(who.Transform, part.Transform, degrees, orOpposite: false));

    internal bool SuitsLine(SceneObject first, SceneObject second)
    {
        if (!useMinAngleToActivateActionOnCharactersDirection) return true;

        var content = mainSharedActionContent;
        var line = first.Transform.Position - second.Transform.Position;
        line = content.adjustPositionToSecondCharacter ? -line : content.adjustPositionToFirstCharacter ? line : default;
        return Vector3.Angle(line, content.Transform.Forward) <= minAngleToActivateActionOnCharactersDirection;
    }
}
