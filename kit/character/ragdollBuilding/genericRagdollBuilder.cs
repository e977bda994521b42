/*
 * Turns a model's bones into limp limbs and keeps them in bones, the list that the other steps
 * share. buildRagdoll checks the eleven named bones, strips the model, lists them with parents
 * first, gives them colliders, bodies and joints, and can share a mass out.
 * getRagdollElementsOnBoneListManually fills the list from bodies that are there already. Both
 * ways end in updateRagdollActivatorParts, which hands the result to mainRagdollActivator. The
 * rest works on the finished list: switching limbs on and off, sending the bones to listeners, or
 * letting the model go.
 */
namespace Qorvel;

/// <summary>Has a body that isn't human fall limp with its own bones: eleven that are named here, or those that have weight already.</summary>
/// <remarks>The character's <see cref="ragdollActivator"/> gets them as a ragdoll beside its usual one, by name.</remarks>
public class genericRagdollBuilder : Behaviour
{
    public string ragdollName = "New Ragdoll";
    public ragdollActivator mainRagdollActivator;
    /// <summary>The model.</summary>
    public SceneObject characterBody;

    public Transform pelvis, leftHips, leftKnee, rightHips, rightKnee, leftArm, leftElbow, rightArm, rightElbow, middleSpine, head;
    /// <summary>Shares the weight out; else each bone weighs 1 kg.</summary>
    public bool setMassOnRagdoll;
    public float totalMass = 20;
    /// <summary>The model looks the other way.</summary>
    public bool flipForward;
    /// <summary>Degrees between where the model looks and where its character does.</summary>
    public float rotationYOffset;

    /// <summary>What the limp limbs pass through.</summary>
    public bool useListToIgnoreOnRagdollActivated;
    public List<Collider> colliderListToIgnoreOnRagdollActivated = [];

    public EventList<List<Transform>> eventToSentBonesList = new();

    public List<BoneInfo> bones = [];
    [RunTime] public bool ragdollActivated;

    /// <summary>
    /// Set by ListBones from the pose that the model has then; Build and BuildTorsoAndHead read
    /// them, so they have to run after it.
    /// </summary>
    Vector3 worldRight, worldUp, worldForward;

    public void buildRagdoll()
    {
        if (!checkAllBonesFound())
        {
            Log.Warning("WARNING: not all bones necessary for the ragdoll of the new player has been found, assign them manually on the top part to make "
                + "sure all of them are configured correctly\n");
            return;
        }
        // Comes after the check, so a missing bone leaves the former ragdoll as it was, and before
        // building, so that no limb ends up with two sets of parts.
        removeRagdoll();
        if (CheckConsistency() is { Length: > 0 } problem)
        {
            Log.Warning("WARNING: " + problem);
            return;
        }
        ListBones();
        // A joint takes the body of its parent, which is there already because the list has
        // parents first.
        foreach (var bone in bones) Build(bone);
        BuildTorsoAndHead();
        if (setMassOnRagdoll) ShareMass();
        updateRagdollActivatorParts(true);
    }

    public bool checkAllBonesFound() => Array.TrueForAll(Named, bone => bone.Bone != null);

    /// <summary>What is wrong with the chosen bones; empty for nothing.</summary>
    public string CheckConsistency()
    {
        Dictionary<Transform, string> taken = [];
        // Missing bones are passed over, as null can't be a key. With one bone for hips and knee
        // on the left, the message names Left Knee and Left Hips.
        foreach (var (name, bone) in Named)
            if (bone != null && !taken.TryAdd(bone, name)) return $"{name} and {taken[bone]} may not be assigned to the same bone.";
        foreach (var (name, bone) in Named)
            if (bone == null) return $"{name} has not been assigned yet.\n";
        return "";
    }

    (string Name, Transform Bone)[] Named =>
    [
        ("Pelvis", pelvis), ("Left Hips", leftHips), ("Right Hips", rightHips), ("Left Knee", leftKnee), ("Right Knee", rightKnee),
        ("Middle Spine", middleSpine),
        ("Left Arm", leftArm), ("Right Arm", rightArm), ("Left Elbow", leftElbow), ("Right Elbow", rightElbow), ("Head", head),
    ];

    void ListBones()
    {
        var (right, up, forward) = LimbShapes.Directions(pelvis, head, rightElbow);
        worldRight = pelvis.ToWorldDirection(right);
        worldUp = pelvis.ToWorldDirection(up);
        worldForward = pelvis.ToWorldDirection(flipForward ? -forward : forward);
        // Without a parent and a radiusScale, the pelvis gets neither joint nor capsule from
        // Build.
        bones = [new() { name = "Pelvis", anchor = pelvis, density = 2.5f }];
        // The numbers are the lowest and highest bend and the swing in degrees, then thickness and
        // density. A parent has to be added before what hangs on it.
        AddMirroredJoint("Hips", leftHips, rightHips, "Pelvis", worldRight, worldForward, -20, 70, 30, .3f, 1.5f);
        AddMirroredJoint("Knee", leftKnee, rightKnee, "Hips", worldRight, worldForward, -80, 0, 0, .25f, 1.5f);
        // Thickness 0 leaves the shapes of spine and head to BuildTorsoAndHead.
        AddJoint("Middle Spine", middleSpine, "Pelvis", worldRight, worldForward, -20, 20, 10, 0, 2.5f);
        AddMirroredJoint("Arm", leftArm, rightArm, "Middle Spine", worldUp, worldForward, -70, 10, 50, .25f, 1);
        AddMirroredJoint("Elbow", leftElbow, rightElbow, "Arm", worldForward, worldUp, -90, 0, 0, .2f, 1);
        AddJoint("Head", head, "Middle Spine", worldRight, worldForward, -40, 25, 25, 0, 1);
    }

    void AddMirroredJoint(string name, Transform left, Transform right, string parent, Vector3 twist, Vector3 swingAxis, float low, float high, float swing,
        float thickness, float density)
    {
        AddJoint("Left " + name, left, parent, twist, swingAxis, low, high, swing, thickness, density);
        AddJoint("Right " + name, right, parent, twist, swingAxis, low, high, swing, thickness, density);
    }

    void AddJoint(string name, Transform bone, string parent, Vector3 twist, Vector3 swingAxis, float low, float high, float swing,
        float thickness, float density)
    {
        // Middle Spine is found as it stands. For Left Knee there is no bone named just Hips, so
        // the first word of its own name is put in front, and Left Hips is found.
        var holder = FindBone(parent) ?? FindBone($"{name.Split(' ')[0]} {parent}");
        BoneInfo added = new()
        {
            name = name, anchor = bone, parent = holder, axis = twist, normalAxis = swingAxis, minLimit = low, maxLimit = high, swingLimit = swing,
            radiusScale = thickness, density = density,
        };
        holder.children.Add(added);
        bones.Add(added);
    }

    public BoneInfo FindBone(string name) => bones.Find(bone => bone.name == name);

    void Build(BoneInfo bone)
    {
        var owner = bone.anchor.SceneObject;
        // Hips reach to their knee, the one child. Knees and elbows have none listed, so Capsule
        // measures them by what lies below or, failing that, by the limb before them.
        if (bone.radiusScale > 0)
            owner.Add(LimbShapes.Capsule(bone.anchor, bone.children.Count == 1 ? bone.children[0].anchor : null, bone.parent.anchor, bone.radiusScale));
        owner.Add(new Body { Smooth = true });
        if (bone.parent is not { } parent) return;

        // A right limb mirrors the left one unless it turns about worldRight, as hips and knees
        // do, which bend the same way on both sides. Arms with -70 and 10 get -10 to 70 on the
        // left and -70 to 10 on the right.
        bool isMirrored = bone.name.StartsWith("Right") && bone.axis != worldRight;
        owner.Add(bone.joint = LimbShapes.Joint(bone.anchor, parent.anchor.SceneObject.Get<Body>(), bone.axis, bone.normalAxis,
            new(bone.minLimit, bone.maxLimit), bone.swingLimit, isMirrored));
    }

    void BuildTorsoAndHead()
    {
        // The torso is cut at the middle spine: the pelvis takes what lies below it, the spine
        // what lies above. Each box is measured from the bone that carries it.
        foreach (var (part, above) in new[] { (pelvis, false), (middleSpine, true) })
            part.SceneObject.Add(
                LimbShapes.Around(LimbShapes.Cut(LimbShapes.Torso(part, leftHips, rightHips, leftArm, rightArm), part, middleSpine, worldUp, above)));
        head.SceneObject.Add(LimbShapes.Skull(head, pelvis, leftArm, rightArm));
    }

    void ShareMass()
    {
        // Densities are shares of a sum. Those from ListBones add up to 16, so of 20 kg the pelvis
        // gets 20 * 2.5 / 16 = 3.125 and the head 1.25.
        float all = bones.Sum(bone => bone.density);
        foreach (var bone in bones) bone.anchor.SceneObject.Get<Body>().Mass = totalMass * bone.density / all;
    }

    /// <summary>Takes joints, bodies and colliders off the whole model.</summary>
    public void removeRagdoll()
    {
        // The listed bones are cleared on their own because they needn't lie below characterBody,
        // which may also be null.
        foreach (var bone in bones)
            if (bone.anchor != null) LimbShapes.Clear(bone.anchor.SceneObject);
        bones.Clear();
        foreach (var part in characterBody?.GetAllBelow<Transform>() ?? []) LimbShapes.Clear(part.SceneObject);
    }

    /// <summary>Takes up the bones that have weight already.</summary>
    public void getRagdollElementsOnBoneListManually()
    {
        if (characterBody is null) return;

        bones.Clear();
        // Fills in name, bone and joint; parent, axes, limits and density stay null or zero.
        foreach (var body in characterBody.GetAllBelow<Body>())
            bones.Add(new() { name = $"Bone {bones.Count + 1}", anchor = body.Transform, joint = body.Get<CharacterJoint>() });
        updateRagdollActivatorParts(true);
    }

    public void updateRagdollActivatorPatsIngame() => updateRagdollActivatorParts(false);

    void updateRagdollActivatorParts(bool creatingRagdollOnEditor)
    {
        if (mainRagdollActivator == null) return;

        // Bones without a body drop out here, and the colliders are drawn from this list, so a
        // body and its collider share an index.
        List<Body> bodies = [.. bones.Select(bone => bone.anchor.SceneObject.Get<Body>()).Where(body => body != null)];
        mainRagdollActivator.addNewExtraRagdollInfo(
            characterBody, ragdollName, [.. bones.Select(bone => bone.anchor)], bodies,
            bodies.ConvertAll(body => body.Get<Collider>() ?? body.GetBelow<Collider>(inactiveToo: true)), pelvis, rotationYOffset, creatingRagdollOnEditor);
        if (creatingRagdollOnEditor) Log.Info("Ragdoll Activator components assigned and updated");
    }

    public void enableRagdollElements() => setActiveRagdollElements(true);
    public void disableRagdollElements() => setActiveRagdollElements(false);

    public void setActiveRagdollElements(bool state)
    {
        foreach (var bone in bones)
        {
            if (bone.anchor.SceneObject.Get<Collider>() is { } flesh) flesh.Enabled = state;
            if (bone.anchor.SceneObject.Get<Body>() is { } body) body.IsKinematic = !state;
        }
    }

    /// <summary>Lets the model go, for good: it has no character any more.</summary>
    public void activateRagdollState()
    {
        if (ragdollActivated) return;

        ragdollActivated = true;
        foreach (var bone in bones)
        {
            if (bone.anchor == null) continue;

            if (bone.anchor.SceneObject.Get<Collider>() is { } flesh)
            {
                flesh.Enabled = true;
                if (useListToIgnoreOnRagdollActivated)
                    foreach (var other in colliderListToIgnoreOnRagdollActivated)
                        if (other != null) Physics.Ignore(flesh, other);
            }
            if (bone.anchor.SceneObject.Get<Body>() is not { } body) continue;

            // A negative answer from Find, for a layer that isn't there, becomes layer 0.
            bone.anchor.SceneObject.Layer = Math.Max(0, Layers.Find("Ignore Raycast"));
            (body.Enabled, body.IsKinematic) = (true, false);
            if (bone.joint != null) bone.joint.Enabled = true;
        }
        if (characterBody == null) return;

        characterBody.Transform.SetParent(null);
        // else it would hold the limbs up
        if (characterBody.GetBelow<Animator>() is { } moves) moves.Enabled = false;
    }

    /// <summary>
    /// Sends a new list in the order of bones, so a listener may change it without touching this
    /// one.
    /// </summary>
    public void activateEventToSendBonesList() => eventToSentBonesList.Call([.. bones.Select(bone => bone.anchor)]);

    public class BoneInfo
    {
        /// <summary>
        /// FindBone looks for it, and its first word, Left or Right, helps to find the parent and
        /// to tell mirrored limbs.
        /// </summary>
        public string name;
        public Transform anchor;
        public CharacterJoint joint;
        public BoneInfo parent;
        public float minLimit, maxLimit, swingLimit;
        // in the world
        public Vector3 axis, normalAxis;
        /// <summary>How thick it is for its length.</summary>
        public float radiusScale;
        public List<BoneInfo> children = [];
        public float density;
    }
}
