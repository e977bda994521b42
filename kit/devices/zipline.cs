namespace Qorvel;

/// <summary>A line between two places, along which characters slide.</summary>
public class zipline : Behaviour
{
    /// <summary>Where the limbs of someone who hangs on it belong.</summary>
    public class IKZiplineInfo
    {
        public List<IKGoalsZiplinePositions> IKGoals = [];
        public List<IKHintsZiplinePositions> IKHints = [];
        public Transform bodyPosition;
    }

    public class IKGoalsZiplinePositions
    {
        public LimbGoal limb;
        public Transform position;
    }

    public class IKHintsZiplinePositions
    {
        public LimbHint limb;
        public Transform position;
    }
}
