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
    public bool isMainColliderEnabled() => mainCollider.Enabled;
    public void setMainColliderState(bool state) { }
    public void setMainColliderTriggerState(bool state) => mainCollider.IsTrigger = state;
    /// <summary>Makes everything that it touches notice it anew.</summary>
    public void reactivateColliderIfPossible() { }

    public void addOrRemoveExtraColliders(Collider newCollider, bool state) { }
    public List<Collider> getExtraColliderList() => useExtraColliderList ? extraColliderList : null;
    public bool isColliderPartOfCharacter(Collider colliderToCheck) => colliderToCheck == mainCollider || useExtraColliderList && extraColliderList.Contains(colliderToCheck);
    public void setIgnoreCollisionOnExternalCollider(Collider newCollider, bool state) { }
    public void setIgnoreCollisionOnExternalColliderOnlyWithExtraColliderList(Collider newCollider, bool state) { }

    public SceneObject getCharacterMeshGameObject() => characterMeshGameObject;
    public void setCharacterMeshGameObjectState(bool state) { }
    public void setCharacterMeshGameObjectStateOnlyIfThirdPersonActive(bool state) { }
    public void setExternalCharacterMeshListGameObjectState(bool state) { }
    public void setUsingExternalCharacterMeshListState(bool state) => usingExternalCharacterMeshList = state;
    public void setExternalCharacterMeshList(List<SceneObject> newList) => externalCharacterMeshList = newList;
    public void setCharacterMeshesListToDisableOnEventState(bool state) => characterMeshesListToDisableOnEvent.Call(state);
    public void setUsingGenericModelActiveState(bool state) => usingGenericModelActive = state;
    public bool isUsingGenericModelActive() => usingGenericModelActive;

    /// <summary>Hides the head, or shows it again.</summary>
    public void changeHeadScale(bool state) { }
    public bool isHeadScaleChanged() => headScaleChanged;
    public Transform getCharacterHumanBone(Bone boneToFind) => animator.GetBone(boneToFind);
    public Transform getRightHandTransform() => null;
    public Transform getLeftHandTransform() => null;
    public void setHeadTrackCanBeUsedState(bool state) => headTrackCanBeUsed = state;
    public bool canHeadTrackBeUsed() => headTrackCanBeUsed;
    public void enableOrDisableIKSystemManagerState(bool state) { }
    public void setIKBodyPausedState(bool state) { }
}
