/*
 * Builds a ragdoll on the skeleton of an animated character. createRagdoll gathers the bones,
 * strips what an earlier build left, lists the limbs as a tree from the pelvis outwards, and then
 * gives each one a body, a collider and, below the pelvis, a joint to its parent. The list in
 * bones ties the steps together: ListLimbs fills it, Build and BuildTorsoAndHead write the created
 * parts into it, and switching colliders or removing the ragdoll reads it back. The activator, if
 * there is one, is brought up to date after builds, failed builds and removals.
 */
namespace Qorvel;

/// <summary>Gives a human body what it falls limp with: eleven limbs with flesh, weight and joints, measured from its bones.</summary>
public class ragdollBuilder : Behaviour
{
    const string BonesMissing =
        "WARNING: not all bones necessary for the ragdoll of the new player has been found, assign them manually on the top part to make sure all of them "
            + "are configured correctly\n";

    public Animator animator;
    /// <summary>Told of the limbs after each build.</summary>
    public ragdollActivator mainRagdollActivator;

    /// <summary>
    /// A build with an animator overwrites these unless assignBonesManually is set, and it fails if
    /// one of them is null.
    /// </summary>
    public Transform head, rightElbow, leftElbow, rightArm, leftArm, middleSpine, pelvis, rightHips, leftHips, rightKnee, leftKnee;
    /// <summary>Takes these bones as they are, in the next build.</summary>
    public bool assignBonesManually;

    /// <summary>Each limb weighs as much as all should together.</summary>
    public bool setSameMassToEachBone;
    public float totalMass;
    // how thick limbs are for their length, and the torso for its own
    public float upperLegsScale = .2f, lowerLegsScale = .2f, upperArmsScale = .25f, lowerArmsScale = .2f, spineScale = 1;
    // percent of the whole
    public float hipsMassPercentage = 20, upperLegsMassPercentage = 9, lowerLegsMassPercentage = 8, upperArmsMassPercentage = 7, lowerArmsMassPercentage = 6;
    /// <summary>
    /// Shares of paired limbs count twice, so the defaults add up to 100: 20 + 10 + 10 + 2 × (9 + 8
    /// + 7 + 6). The sum isn't checked: shares of 110 make a body a tenth heavier than totalMass.
    /// </summary>
    public float spineMassPercentage = 10, headMassPercentage = 10;

    public EventList eventOnCreateRagdoll = new();

    public bool ragdollAdded;
    /// <summary>
    /// Parents stand before their children; createLimb and Build both rely on that.
    /// </summary>
    public List<boneParts> bones = [];
    /// <summary>
    /// Stripped by RemoveLimbs along with the bones of the listed limbs. A build fills it first, so
    /// parts already sitting on newly chosen bones go too.
    /// </summary>
    public List<Transform> bonesTransforms = [];

    Vector3 worldRight, worldUp, worldForward;

    /// <returns>Whether there is a ragdoll now.</returns>
    public bool createRagdoll()
    {
        bonesTransforms.Clear();
        bool builds = animator != null;
        if (builds)
        {
            if (assignBonesManually) addBonesTransforms();
            else getCharacterBones();
            // One missing bone costs the old ragdoll as well, since its limbs are removed before
            // returning. assignBonesManually stays set on this path, so the next try still takes
            // the fields as they are.
            if (!checkAllBonesFound())
            {
                Log.Warning(BonesMissing);
                RemoveLimbs();
                bonesTransforms.Clear();
                updateRagdollActivatorParts();
                return false;
            }
            // Has to run before ListLimbs, because it empties bones, and before Build, so that no
            // bone carries two sets of parts.
            RemoveLimbs();
            // The directions come back as the pelvis sees them and are turned into world
            // directions, which is what the joint axes and the cut through the torso use.
            var (right, up, forward) = LimbShapes.Directions(pelvis, head, rightElbow);
            worldRight = pelvis.ToWorldDirection(right);
            worldUp = pelvis.ToWorldDirection(up);
            worldForward = pelvis.ToWorldDirection(forward);
            ListLimbs();
            // Starts only when the whole list stands: a capsule needs to know its limb's children,
            // and a joint needs the parent's body, which exists because parents come first.
            foreach (var limb in bones) Build(limb);
            BuildTorsoAndHead();
            ragdollAdded = true;
            if (eventOnCreateRagdoll.HasBoundCalls) eventOnCreateRagdoll.Call();
        }
        // Reached without an animator too: the activator is refreshed and the manual flag dropped,
        // though nothing was built and the result is false.
        updateRagdollActivatorParts();
        assignBonesManually = false;
        return builds;
    }

    public void getCharacterBones()
    {
        if (animator == null)
        {
            Log.Warning("WARNING: animator not assigned for the ragdoll builder\n");
            return;
        }
        pelvis = animator.GetBone(Bone.Hips);
        middleSpine = animator.GetBone(Bone.Chest);
        head = animator.GetBone(Bone.Head);
        leftHips = animator.GetBone(Bone.LeftUpperLeg);
        leftKnee = animator.GetBone(Bone.LeftLowerLeg);
        rightHips = animator.GetBone(Bone.RightUpperLeg);
        rightKnee = animator.GetBone(Bone.RightLowerLeg);
        leftArm = animator.GetBone(Bone.LeftUpperArm);
        leftElbow = animator.GetBone(Bone.LeftLowerArm);
        rightArm = animator.GetBone(Bone.RightUpperArm);
        rightElbow = animator.GetBone(Bone.RightLowerArm);
        bonesTransforms.Clear();
        addBonesTransforms();
    }

    public bool checkAllBonesFound() => !InOrder.Contains(null);
    /// <summary>
    /// Appends without clearing, so callers empty the list first.
    /// </summary>
    public void addBonesTransforms() => bonesTransforms.AddRange(InOrder);
    Transform[] InOrder => [pelvis, leftHips, leftKnee, rightHips, rightKnee, leftArm, leftElbow, rightArm, rightElbow, middleSpine, head];

    /// <summary>Takes joints, bodies and colliders off again.</summary>
    public bool removeRagdoll()
    {
        if (animator == null) return false;

        RemoveLimbs();
        bonesTransforms.Clear();
        updateRagdollActivatorParts();
        return true;
    }

    void RemoveLimbs()
    {
        // Two sources, because the limbs of the last build may sit on other bones than the ones
        // now chosen. Bones that are gone by now are skipped.
        foreach (var bone in bonesTransforms.Concat(bones.Select(limb => limb.boneTransform)))
            if (bone != null) LimbShapes.Clear(bone.SceneObject);
        bones.Clear();
        ragdollAdded = false;
    }

    public void updateRagdollActivatorParts()
    {
        if (mainRagdollActivator == null) return;

        mainRagdollActivator.mainRagdollBuilder = this;
        mainRagdollActivator.setBodyColliderList();
        mainRagdollActivator.setBodyRigidbodyList();
        mainRagdollActivator.setBodyParts();
        Log.Info("Ragdoll Activator components assigned and updated");
    }

    public void enableRagdollColliders() => setRagdollCollidersState(true);
    public void disableRagdollColliders() => setRagdollCollidersState(false);

    public void setRagdollCollidersState(bool state)
    {
        foreach (var limb in bones)
            if (limb.boneCollider != null) limb.boneCollider.Enabled = state;
    }

    public void getAnimator(Animator newAnimator) => animator = newAnimator;
    public void setRagdollActivator(ragdollActivator newRagdollActivator) => mainRagdollActivator = newRagdollActivator;
    /// <summary>
    /// Finds the limb that bears this name itself, not its parent; null when there is none.
    /// </summary>
    public boneParts getBoneParent(string name) => bones.Find(limb => limb.name == name);

    void ListLimbs()
    {
        // The pelvis is the root: it gets no parent and so no joint. The order below matters, as
        // createLimb looks each parent up among the limbs already listed.
        bones.Add(new() { name = "pelvis", boneTransform = pelvis, mass = hipsMassPercentage });
        createDoubleLimb("hips", leftHips, rightHips, "pelvis", worldRight, worldForward, new(-20, 70), 30, upperLegsScale, upperLegsMassPercentage);
        createDoubleLimb("knee", leftKnee, rightKnee, "hips", worldRight, worldForward, new(-80, 0), 0, lowerLegsScale, lowerLegsMassPercentage);
        createLimb("middle Spine", middleSpine, "pelvis", worldRight, worldForward, new(-20, 20), 10, 0, spineMassPercentage);
        createDoubleLimb("arm", leftArm, rightArm, "middle Spine", worldUp, worldForward, new(-70, 10), 50, upperArmsScale, upperArmsMassPercentage);
        createDoubleLimb("elbow", leftElbow, rightElbow, "arm", worldForward, worldUp, new(-90, 0), 0, lowerArmsScale, lowerArmsMassPercentage);
        createLimb("head", head, "middle Spine", worldRight, worldForward, new(-40, 25), 25, 0, headMassPercentage);
    }

    void createDoubleLimb(string name, Transform left, Transform right, string parent, Vector3 axis, Vector3 swingAxis, Vector2 limits, float swing,
        float scale, float mass)
    {
        createLimb("left " + name, left, parent, axis, swingAxis, limits, swing, scale, mass);
        createLimb("right " + name, right, parent, axis, swingAxis, limits, swing, scale, mass);
    }

    void createLimb(string name, Transform bone, string parent, Vector3 axis, Vector3 swingAxis, Vector2 limits, float swing, float scale, float mass)
    {
        // A parent may be named without its side. "left knee" asks for "hips", finds none, and
        // then finds "left hips"; "left hips" asks for "pelvis" and finds it at once.
        var holder = getBoneParent(parent) ?? getBoneParent($"{name.Split(' ')[0]} {parent}");
        // A scale of 0 means no capsule. The middle spine and the head pass 0 and get their
        // colliders in BuildTorsoAndHead.
        boneParts limb = new()
        {
            name = name, boneTransform = bone, parent = holder, axis = axis, swingAxis = swingAxis, limits = limits, swingLimit = swing, scale = scale,
            mass = mass, colliderType = scale > 0 ? "capsule" : "",
        };
        holder.children.Add(limb);
        bones.Add(limb);
    }

    void Build(boneParts limb)
    {
        var owner = limb.boneTransform.SceneObject;
        // An upper arm or leg has one child, whose bone is handed over as the far end. Forearms
        // and lower legs have none and pass null.
        if (limb.colliderType == "capsule")
            owner.Add(limb.boneCollider = LimbShapes.Capsule(limb.boneTransform, limb.children.Count == 1 ? limb.children[0].boneTransform : null,
                limb.parent.boneTransform, limb.scale, reach: 4));
        // Turns the percentage into the final mass: 20 percent of a totalMass of 70 gives 14.
        limb.mass = setSameMassToEachBone ? totalMass : totalMass * limb.mass / 100;
        owner.Add(limb.boneRigidbody = new() { Mass = limb.mass, Smooth = true });
        if (limb.parent is not { } parent) return;

        // Right arm and right elbow turn about the up and forward axes and count as mirrored.
        // Right hips and knee turn about worldRight, as the left ones do, and don't.
        bool isMirrored = limb.name.StartsWith("right") && limb.axis != worldRight;
        owner.Add(limb.joint = LimbShapes.Joint(limb.boneTransform, parent.boneRigidbody, limb.axis, limb.swingAxis, limb.limits, limb.swingLimit, isMirrored));
    }

    void BuildTorsoAndHead()
    {
        // One box is measured from hips and arms for each part and cut at the middle spine, so
        // that pelvis and chest get a piece each.
        foreach (var (name, above) in new[] { ("pelvis", false), ("middle Spine", true) })
        {
            var part = getBoneParent(name);
            var box = LimbShapes.Torso(part.boneTransform, leftHips, rightHips, leftArm, rightArm);
            part.boneTransform.SceneObject.Add(part.boneCollider = LimbShapes.Around(LimbShapes.Cut(box, part.boneTransform, middleSpine, worldUp, above),
                spineScale));
        }
        head.SceneObject.Add(getBoneParent("head").boneCollider = LimbShapes.Skull(head, pelvis, leftArm, rightArm));
    }

    /// <summary>A limb.</summary>
    public class boneParts
    {
        public string name;
        public Transform boneTransform;
        public CharacterJoint joint;
        public boneParts parent;
        public string colliderType = "";
        // in the world
        public Vector3 axis, swingAxis;
        /// <summary>How far it twists one way and the other.</summary>
        public Vector2 limits;
        public float swingLimit;
        /// <summary>How thick it is for its length.</summary>
        public float scale;
        /// <summary>Kilograms once it is built, percent before.</summary>
        public float mass;
        public List<boneParts> children = [];
        public Collider boneCollider;
        public Body boneRigidbody;
    }
}
