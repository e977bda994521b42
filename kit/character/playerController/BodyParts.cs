/*
 * Switches and hands out the parts of the character's body. The meshes come from two sets, his own
 * and an external list, and usingExternalCharacterMeshList decides which of them
 * setCharacterMeshGameObjectState shows or hides. The extra colliders follow useExtraColliderList,
 * which addOrRemoveExtraColliders keeps in step with the list and which the collision methods ask
 * before they touch it. Bones are looked up in the animator, and the hands fall back on the
 * weaponsManager.
 */
namespace Qorvel;

/// <summary>The character's colliders, meshes, head and hands.</summary>
public partial class playerController
{
    public bool useExtraColliderList;
    public List<Collider> extraColliderList = [];

    public SceneObject characterMeshGameObject;
    public List<SceneObject> extraCharacterMeshGameObject = [];
    public bool checkCharacterMeshIfGeneratedOnStart;
    public SceneObject objectToCheckCharacterIfGeneratedOnStart;
    public EventList<bool> characterMeshesListToDisableOnEvent = new();
    public bool useEventsOnEnableDisableCharacterMeshes;
    public EventList eventOnEnableCharacterMeshes = new();
    public EventList eventOnDisableCharacterMeshes = new();

    [RunTime] public bool usingExternalCharacterMeshList;
    [RunTime] public List<SceneObject> externalCharacterMeshList = [];
    [RunTime] public bool usingGenericModelActive;
    [RunTime] public bool headScaleChanged;
    [RunTime] public bool headTrackCanBeUsed = true;

    public Collider getMainCollider() => mainCollider;
    public bool isMainColliderEnabled() => mainCollider is { Enabled: true };
    /// <summary>Never switched on while limp limbs own the body.</summary>
    public void setMainColliderState(bool state) => mainCollider?.Enabled = state && canRagdollMove;
    public void setMainColliderTriggerState(bool state) => mainCollider?.IsTrigger = state;
    /// <summary>Makes everything that it touches notice it anew.</summary>
    public void reactivateColliderIfPossible()
    {
        // A collider that is off stays off, so this can't undo what setMainColliderState decided.
        if (mainCollider is not { Enabled: true }) return;

        mainCollider.Enabled = false;
        mainCollider.Enabled = true;
    }

    public void addOrRemoveExtraColliders(Collider newCollider, bool state)
    {
        if (newCollider == null) return;

        // Taking it out first keeps a collider that is added twice from standing in the list
        // twice.
        extraColliderList.Remove(newCollider);
        if (state) extraColliderList.Add(newCollider);
        // Removing the last one switches the whole list off; getExtraColliderList then gives null,
        // not an empty list.
        useExtraColliderList = extraColliderList.Count > 0;
    }

    public List<Collider> getExtraColliderList() => useExtraColliderList ? extraColliderList : null;
    public bool isColliderPartOfCharacter(Collider colliderToCheck) =>
        colliderToCheck == mainCollider || useExtraColliderList && extraColliderList.Contains(colliderToCheck);

    /// <summary>
    /// The main collider and the extra ones get the same state. To undo it, call with false while
    /// the same extra colliders are still listed, as a removed one isn't reached.
    /// </summary>
    public void setIgnoreCollisionOnExternalCollider(Collider newCollider, bool state)
    {
        Physics.Ignore(newCollider, mainCollider, state);
        setIgnoreCollisionOnExternalColliderOnlyWithExtraColliderList(newCollider, state);
    }

    public void setIgnoreCollisionOnExternalColliderOnlyWithExtraColliderList(Collider newCollider, bool state)
    {
        if (!useExtraColliderList) return;

        foreach (var extra in extraColliderList)
            if (extra != null) Physics.Ignore(newCollider, extra, state);
    }

    public SceneObject getCharacterMeshGameObject() => characterMeshGameObject;

    public void setCharacterMeshGameObjectState(bool state)
    {
        // Must come before the meshes are switched, or the first call would miss those generated
        // at the start.
        FindGeneratedMeshes();
        // The external list stands in for his own meshes, which keep the state they had; to swap
        // the two, hide one set before setUsingExternalCharacterMeshListState changes over.
        if (usingExternalCharacterMeshList) Show(externalCharacterMeshList, state);
        else
        {
            characterMeshGameObject?.Active = state;
            Show(extraCharacterMeshGameObject, state);
        }
        if (useEventsOnEnableDisableCharacterMeshes) (state ? eventOnEnableCharacterMeshes : eventOnDisableCharacterMeshes).Call();
    }

    public void setCharacterMeshGameObjectStateOnlyIfThirdPersonActive(bool state)
    {
        if (!firstPersonActive) setCharacterMeshGameObjectState(state);
    }

    public void setExternalCharacterMeshListGameObjectState(bool state)
    {
        if (usingExternalCharacterMeshList) Show(externalCharacterMeshList, state);
    }

    public void setUsingExternalCharacterMeshListState(bool state) => usingExternalCharacterMeshList = state;
    public void setExternalCharacterMeshList(List<SceneObject> newList) => externalCharacterMeshList = newList;
    public void setCharacterMeshesListToDisableOnEventState(bool state) => characterMeshesListToDisableOnEvent.Call(state);
    public void setUsingGenericModelActiveState(bool state) => usingGenericModelActive = state;
    public bool isUsingGenericModelActive() => usingGenericModelActive;

    /// <summary>Hides the head, or shows it again.</summary>
    public void changeHeadScale(bool state)
    {
        // Without a camera manager the last comparison is null == true, which is false, so the
        // head can still be hidden. The refusal holds for showing as well as hiding, and
        // headScaleChanged then keeps its value.
        if (drivingRemotely || fullBodyAwarenessActive || playerCameraManager?.isFullBodyAwarenessEnabled() == true) return;

        headScaleChanged = state;
        if (head != null) head.LocalScale = state ? Vector3.Zero : Vector3.One;
    }

    public bool isHeadScaleChanged() => headScaleChanged;
    public Transform getCharacterHumanBone(Bone boneToFind) => animator?.GetBone(boneToFind);
    /// <summary>
    /// Falls back on the weaponsManager's transform when there is no animator or it yields no such
    /// bone; with neither, the result is null, which the caller must expect.
    /// </summary>
    public Transform getRightHandTransform() => animator?.GetBone(Bone.RightHand) ?? weaponsManager?.rightHandTransform;
    public Transform getLeftHandTransform() => animator?.GetBone(Bone.LeftHand) ?? weaponsManager?.leftHandTransform;
    public void setHeadTrackCanBeUsedState(bool state) => headTrackCanBeUsed = state;
    public bool canHeadTrackBeUsed() => headTrackCanBeUsed;
    public void enableOrDisableIKSystemManagerState(bool state) => IKSystemManager?.enableOrDisableIKSystemManagerState(state);

    public void setIKBodyPausedState(bool state)
    {
        if (IKSystemManager != null) IKSystemManager.IKBodyPaused = state;
    }

    static void Show(List<SceneObject> meshes, bool state)
    {
        foreach (var mesh in meshes)
            mesh?.Active = state;
    }

    /// <summary>Once: takes up the meshes that were made when the game began.</summary>
    void FindGeneratedMeshes()
    {
        // The flag falls only once there is an object to look through, so a call that comes too
        // early leaves the search to a later one.
        if (!checkCharacterMeshIfGeneratedOnStart || objectToCheckCharacterIfGeneratedOnStart == null) return;

        checkCharacterMeshIfGeneratedOnStart = false;
        // Looks at direct children, not deeper, and adds to the extra meshes, so from here on they
        // are switched along with the main mesh.
        foreach (var child in objectToCheckCharacterIfGeneratedOnStart.Transform.Children)
            if (child.SceneObject.Get<SkinnedMeshRenderer>() != null) extraCharacterMeshGameObject.Add(child.SceneObject);
    }
}
