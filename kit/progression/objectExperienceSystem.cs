namespace Qorvel;

/// <summary>Rewards whoever defeats or uses its object.</summary>
public class objectExperienceSystem : Behaviour
{
    public void sendExperienceToPlayer(SceneObject player) { }
    public void sendExperienceToAttacker(SceneObject attacker) { }

    /// <summary>By how much a stat grows.</summary>
    public class statInfo
    {
        public string Name = "";
        public bool statIsAmount = true;
        public float statExtraValue;
        public bool useRandomRange;
        public Vector2 randomRange;
        public bool newBoolState;
    }
}
