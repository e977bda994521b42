namespace Qorvel;

/// <summary>Named places on a character's bones, on which weapons, things and clothes hang.</summary>
public class bodyMountPointsSystem : Behaviour
{
    public List<bodyMountPointInfo> bodyMountPointInfoList = [];
    public Animator mainAnimator;

    /// <summary>Where things hang; without a place of its own, that is the bone.</summary>
    public Transform getMountPointTransformByName(string mountPointName) =>
        Find(mountPointName) is { } point ? point.objectPointInfoList.Count > 0 ? point.objectPointInfoList[0].objectTransform : BoneOf(point) : null;

    public Transform getHumanBoneMountPointTransformByName(string mountPointName) => Find(mountPointName) is { } point ? BoneOf(point) : null;

    public void setNewAnimator(Animator newAnimator) => mainAnimator = newAnimator;

    /// <summary>Hangs everything on the bones of the present body.</summary>
    public void setCharacterBodyMountPointsInfoList()
    {
        if (mainAnimator == null) return;

        foreach (var point in bodyMountPointInfoList)
        {
            var bone = mainAnimator.GetBone(point.boneToAttach) ?? mainAnimator.GetBone(point.alternativeBoneToAttach) ?? mainAnimator.GetBone(Bone.Hips);
            if (bone == null)
            {
                bone = mainAnimator.Transform;
                Log.Warning($"WARNING: No bone found on character body elements list for {point.Name} setting that character element inside the character "
                    + $"model {mainAnimator.SceneObject.Name}");
            }
            foreach (var place in point.objectPointInfoList)
                if (place.objectTransform != null) place.MoveTo(bone);
        }
    }

    bodyMountPointInfo Find(string name) => bodyMountPointInfoList.Find(point => point.Name == name);

    Transform BoneOf(bodyMountPointInfo point) =>
        point.useCustomBoneTransform && point.customBoneTransform != null ? point.customBoneTransform
        : mainAnimator == null ? null
        : mainAnimator.GetBone(point.boneToAttach) ?? mainAnimator.GetBone(point.alternativeBoneToAttach);

    public class bodyMountPointInfo
    {
        public string Name;
        public Bone boneToAttach;
        /// <summary>For bodies that lack the first.</summary>
        public Bone alternativeBoneToAttach;
        public bool useCustomBoneTransform;
        public Transform customBoneTransform;
        /// <summary>The first is where things hang.</summary>
        public List<objectPointInfo> objectPointInfoList = [];
    }

    public class objectPointInfo
    {
        public Transform objectTransform;
        public bool usePositionOffset;
        public Vector3 positionOffset;
        public bool useEulerOffset;
        public Vector3 eulerOffset;
        /// <summary>On another bone it lies as it lay on the last.</summary>
        public bool setPreviousLocalValues;

        internal void MoveTo(Transform bone)
        {
            objectTransform.SetParent(bone, keepWorldPose: !setPreviousLocalValues);
            if (usePositionOffset) objectTransform.LocalPosition = positionOffset;
            if (useEulerOffset) objectTransform.LocalAngles = eulerOffset;
        }
    }
}
