namespace Qorvel;

/// <summary>Which body it is that falls: the character's own, or another one that it has taken on.</summary>
public partial class ragdollActivator
{
    /// <summary>Made the limbs; they are taken from here when there are none.</summary>
    public ragdollBuilder mainRagdollBuilder;
    public List<bodyPart> bodyParts = [];
    public List<extraRagdollsInfo> extraRagdollsInfoList = [];

    [RunTime] public extraRagdollsInfo currentExtraRagdollsInfo;
    [RunTime] public Transform currentCharacterBody;
    /// <summary>Limbs can be hit though the body is animated.</summary>
    [RunTime] public bool ragdollTriggerActive;

    List<Collider> Flesh => currentExtraRagdollsInfo?.colliderBodyParts ?? colliderBodyParts;
    List<Body> Weights => currentExtraRagdollsInfo?.rigidbodyBodyParts ?? rigidbodyBodyParts;

    public List<Collider> getBodyColliderList() => Flesh;
    public List<Body> getBodyRigidbodyList() => Weights;
    public List<bodyPart> getBodyPartsList() => currentExtraRagdollsInfo?.bodyParts ?? bodyParts;
    public List<Transform> getBodyPartsTransformList() => bodyParts.ConvertAll(part => part.transform);

    public void setBodyColliderList() => colliderBodyParts = mainRagdollBuilder == null ? [] : mainRagdollBuilder.bones.ConvertAll(bone => bone.boneCollider);

    public void setBodyRigidbodyList()
    {
        rigidbodyBodyParts = mainRagdollBuilder == null ? [] : mainRagdollBuilder.bones.ConvertAll(bone => bone.boneRigidbody);
        if (currentExtraRagdollsInfo is null && currentState == ragdollState.animated) setKinematic(true);
    }

    public void setBodyParts() => bodyParts = mainRagdollBuilder == null ? [] : Parts(mainRagdollBuilder.bonesTransforms);

    void TakeBuiltLimbs()
    {
        mainRagdollBuilder ??= SceneObject.GetAbove<ragdollBuilder>();
        if (colliderBodyParts.Count == 0) setBodyColliderList();
        if (rigidbodyBodyParts.Count == 0) setBodyRigidbodyList();
        if (bodyParts.Count == 0)
            bodyParts = mainRagdollBuilder == null ? Parts(rigidbodyBodyParts.ConvertAll(limb => limb.Transform)) : Parts(mainRagdollBuilder.bonesTransforms);
    }

    static List<bodyPart> Parts(List<Transform> bones) => bones.ConvertAll(bone => new bodyPart { name = bone.Name, transform = bone });

    /// <summary>The character has got another model, whose limbs are there already.</summary>
    public void setCharacterBody(SceneObject newCharacterBody, Animator newAnimator)
    {
        characterBody = newCharacterBody;
        mainAnimator = newAnimator;
        rootMotion = newAnimator?.GetBone(Bone.Hips);
        if (currentExtraRagdollsInfo is null) setCurrentRagdollInfo("");
    }

    /// <summary>Adds the limbs of another body, or replaces those of the same name. They rest until the character falls as that.</summary>
    public void addNewExtraRagdollInfo(SceneObject newCharacterBody, string ragdollName, List<Transform> bonesList, List<Body> rigidbodyList,
        List<Collider> colliderList, Transform hips, float newRotationYOffset, bool creatingRagdollOnEditor)
    {
        var info = extraRagdollsInfoList.Find(known => known.Name == ragdollName);
        if (info is null) extraRagdollsInfoList.Add(info = new() { Name = ragdollName });
        info.characterBody = newCharacterBody;
        info.rotationYOffset = newRotationYOffset;
        info.rootMotion = hips;
        info.hipsRigidbody = hips?.Get<Body>();
        info.rigidbodyBodyParts = rigidbodyList;
        info.colliderBodyParts = colliderList;
        info.bodyParts = Parts(bonesList);
        if (info != currentExtraRagdollsInfo || !isRagdollActive())
            for (int i = 0; i < rigidbodyList.Count; i++) Rest(rigidbodyList[i], colliderList[i], true);
        if (creatingRagdollOnEditor) Log.Info("Extra ragdoll added " + ragdollName);
    }

    /// <summary>The character falls as this body from now on; its own one for an empty or an unknown name.</summary>
    public void setCurrentRagdollInfo(string newRagdollName)
    {
        bool isLimp = isRagdollActive();
        if (isLimp) PutLimbsBack();

        currentExtraRagdollsInfo = string.IsNullOrEmpty(newRagdollName) ? null : extraRagdollsInfoList.Find(known => known.Name == newRagdollName);
        foreach (var known in extraRagdollsInfoList) known.isCurrentRagdoll = known == currentExtraRagdollsInfo;
        currentRootMotion = currentExtraRagdollsInfo is { } extra ? extra.rootMotion : rootMotion;
        currentCharacterBody = (currentExtraRagdollsInfo?.characterBody ?? characterBody)?.Transform;
        skeleton = currentRootMotion?.Parent;
        if (cameraManager != null && currentRootMotion != null) cameraManager.hipsTransform = currentRootMotion;
        if (!isLimp || !ragdollAdded) return;

        currentRootMotion.SetParent(Holder);
        setKinematic(false);
    }

    /// <summary>What limp limbs hang on: never what the character turns about, since that follows him and he follows them.</summary>
    Transform Holder => gravityManager == null ? Transform.Parent : gravityManager.Holder;

    void PutLimbsBack()
    {
        setKinematic(true);
        currentRootMotion.SetParent(skeleton);
    }

    public void enableRagdollTriggerState(string layerName) => enableOrDisableRagdollTriggerState(true, layerName);

    public void disableRagdollTriggerStateIfActive()
    {
        if (ragdollTriggerActive) enableOrDisableRagdollTriggerState(false, "");
    }

    /// <summary>Lets others notice the limbs of a body that is animated.</summary>
    public void enableOrDisableRagdollTriggerState(bool state, string layerName)
    {
        if (isRagdollActive() || state && playerState == healthState.dead) return;

        int layer = state ? string.IsNullOrEmpty(layerName) ? -1 : Layers.Find(layerName) : Math.Max(0, Layers.Find("Default"));
        foreach (var flesh in Flesh)
        {
            if (flesh == null) continue;

            (flesh.Enabled, flesh.IsTrigger) = (state, state);
            if (layer >= 0) flesh.SceneObject.Layer = layer;
        }
        ragdollTriggerActive = state;
    }

    /// <summary>A bone of a body that can fall.</summary>
    public class bodyPart
    {
        public string name;
        public Transform transform;
    }

    /// <summary>Another body that the character can take on.</summary>
    public class extraRagdollsInfo
    {
        public string Name;
        [RunTime] public bool isCurrentRagdoll;
        public SceneObject characterBody;
        public Transform rootMotion;
        public Body hipsRigidbody;
        /// <summary>Degrees between where the model looks and where the character does.</summary>
        public float rotationYOffset;
        public List<bodyPart> bodyParts = [];
        /// <summary>One for each body at the same place of the other list.</summary>
        public List<Collider> colliderBodyParts = [];
        public List<Body> rigidbodyBodyParts = [];
    }
}
