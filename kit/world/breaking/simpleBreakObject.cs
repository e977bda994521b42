namespace Qorvel;

/// <summary>Something that breaks, with or without a blast, and can be mended.</summary>
public class simpleBreakObject : explosiveObject
{
    public bool breakObjectEnabled = true, canBreakWithCollisionsEnabled = true;
    /// <summary>Metres per second.</summary>
    public float minVelocityToBreak;
    public bool objectIsKinematic;

    public bool disableMainObject;
    /// <summary>Only its own shape and look, and not another object.</summary>
    public bool disableMainObjectMesh;
    public SceneObject mainObjectToDisable;

    public bool breakInPieces;
    /// <summary>The pieces, or their template.</summary>
    public SceneObject brokenObjectPiecesParent;
    public bool spawnBrokenObjectPiecesEnabled;
    public bool removePiecesParent;
    public float explosionForceToPieces = 5, explosionRadiusToPieces = 30;
    public ForceMode forceModeToPieces = ForceMode.Impulse;

    public bool fadePiecesEnabled;
    /// <summary>Seconds.</summary>
    public float fadePiecesSpeed = 5, timeToRemovePieces = 3;
    public bool destroyObjectAfterFade, destroyFadedPieces;
    public Shader transparentShader;

    public bool useExplosionAroundEnabled, canDamageToObjectOwner;
    public bool useEventOnObjectBroken;
    public EventList eventOnObjectBroken = new();

    [RunTime, Kept] public bool broken;
    [RunTime] public bool canBreakStatePaused;
    [RunTime] public SceneObject objectOwner;

    Pieces left;

    protected override void OnStart()
    {
        base.OnStart();
        if (broken && destroyObjectAfterFade) SceneObject.Destroy();
        else if (broken && disableMainObject) ShowWhole(false);
    }

    protected override void OnContactEnter(Contact contact)
    {
        if (canBreakWithCollisionsEnabled && !canBreakStatePaused && mainRigidbody != null && contact.Velocity.Length() > minVelocityToBreak)
            activateBreakObject();
    }

    public void waitToBreak()
    {
        if (explosionDelay > 0) StartRoutine(After(explosionDelay, activateBreakObject));
        else activateBreakObject();
    }

    public void activateBreakObject()
    {
        if (!breakObjectEnabled || broken) return;

        broken = true;
        End(SceneObject);
        if (disableMainObject) ShowWhole(false);
        if (useExplosionAroundEnabled) Explode(objectOwner ?? SceneObject, canDamageToObjectOwner);
        ShowExplosion();
        if (breakInPieces && brokenObjectPiecesParent != null) Scatter();
        if (useEventOnObjectBroken) eventOnObjectBroken.Call();
    }

    public void fixBrokenObject()
    {
        if (!broken) return;

        ShowWhole(true);
        left?.Spare();
        mainRigidbody?.IsKinematic = objectIsKinematic;
        broken = false;
    }

    public void setCanBreakStatePaused(bool state) => canBreakStatePaused = state;
    public void setObjectOwner(SceneObject newObjectOwner) => objectOwner = newObjectOwner;

    void ShowWhole(bool state)
    {
        if (disableMainObjectMesh) Hide(SceneObject, mainRigidbody, !state);
        else
        {
            mainObjectToDisable?.Active = state;
            if (!state) mainRigidbody?.IsKinematic = true;
        }
    }

    void Scatter()
    {
        var parts = brokenObjectPiecesParent;
        var place = spawnBrokenObjectPiecesEnabled ? Transform : parts.Transform;
        // it may be mended, and break again
        parts = parts.Clone(place.Position, place.Rotation);
        parts.Active = true;
        parts.Transform.SetParent(removePiecesParent ? null : Transform);
        Pieces.Loosen(parts, piece => piece.AddExplosion(explosionForceToPieces, Transform.Position, explosionRadiusToPieces, 1, forceModeToPieces));
        if (fadePiecesEnabled || destroyFadedPieces || destroyObjectAfterFade)
            left = Pieces.GoAfter(parts, timeToRemovePieces, fadePiecesEnabled ? fadePiecesSpeed : 0, transparentShader,
                destroyObjectAfterFade ? SceneObject : null);
    }
}
