namespace Qorvel;

/// <summary>How AI characters answer noises that have a number.</summary>
public class noiseReactionData : DataAsset
{
    public class noiseReactionInfo
    {
        public string Name = "";
        public int ID;
        public bool noiseReactionEnabled = true;
        /// <summary>Goes to look, after whatever else it does.</summary>
        public bool checkNoiseOrigin;
        public bool runAwayFromNoiseOrigin;
        public bool useRemoteEventOnNoise;
        public string remoteEventOnNoise = "";
        /// <summary>Counts instead of how far the character hears otherwise.</summary>
        public bool useMaxNoiseDistance;
        public float maxNoiseDistance;
    }

    public List<noiseReactionInfo> noiseReactionInfoList = [];
}
