namespace Qorvel;

/// <summary>What feet leave on the ground.</summary>
public partial class footStepManager
{
    public bool usePoolingSystemEnabled = true;
    public bool useFootPrints;
    public SceneObject rightFootPrint, leftFootPrint;
    public bool useFootPrintsFromStates;
    public bool useFootPrintMaxAmount;
    public int footPrintMaxAmount;
    public bool removeFootPrintsInTime;
    public float timeToRemoveFootPrints;
    public float maxFootPrintDistance;
    /// <summary>To the left and right of a character whose feet aren't told apart.</summary>
    public float distanceBetweenPrintsInFisrtPerson;
    public bool vanishFootPrints;
    public float vanishSpeed;
    public bool useFootParticles;
    public SceneObject footParticles;
    public bool useFootParticlesFromStates;
}
