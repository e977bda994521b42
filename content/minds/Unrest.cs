namespace HollowHunt;

/// <summary>How much sooner than elsewhere those who hunt here wake up and get angry: where one can run far, they would tire of it.</summary>
public class Unrest : Behaviour
{
    public float times = 1;
    /// <summary>For one that hunts alone.</summary>
    public float alone = 1;
}
