namespace Qorvel;

/// <summary>Puts hands and feet on the surface that a character climbs.</summary>
/// <remarks>Not built yet: whoever has one does without.</remarks>
public class freeClimbSystemIK : OnAnimatorIKComponent
{
    public int layerMask;
    /// <summary>Shares of the way for each second.</summary>
    public float IKWeightEnabledSpeed = 10, IKWeightDisabledSpeed = 2;
    public float raycastDistance = 1.3f;
    public List<bodyPartIKInfo> bodyPartIKInfoList = [];
    public freeClimbSystem mainFreeClimbSystem;

    /// <summary>A hand or a foot.</summary>
    public class bodyPartIKInfo
    {
        public string Name = "";
        public LimbGoal IKGoal;
        public Bone mainBone;
        /// <summary>Metres kept from the surface.</summary>
        public float bodyPartOffset = .1f;
    }
}
