/*
 * Leaves prints and particles where a step falls and clears old prints away. getSound passes the
 * surface and the side of the foot to LeavePrint and ScatterParticles, and both create their
 * objects through Make, from the pool or as clones. Prints made without the pool go into
 * footPrints, on which the limit in LeavePrint and the timer in RemovePrintsInTime work; OnFrame
 * drives that timer.
 */
namespace Qorvel;

/// <summary>What feet leave on the ground.</summary>
public partial class footStepManager
{
    public bool usePoolingSystemEnabled = true;
    public bool useFootPrints;
    public SceneObject rightFootPrint, leftFootPrint;
    /// <summary>Some surfaces have prints of their own.</summary>
    public bool useFootPrintsFromStates;
    // without a pool
    public bool useFootPrintMaxAmount;
    public int footPrintMaxAmount;
    public bool removeFootPrintsInTime;
    public float timeToRemoveFootPrints;
    /// <summary>They fade, by such a share a second.</summary>
    public bool vanishFootPrints;
    public float vanishSpeed;
    public float maxFootPrintDistance;
    /// <summary>To the left and right of a character whose feet aren't told apart.</summary>
    public float distanceBetweenPrintsInFisrtPerson;
    public bool useFootParticles;
    public SceneObject footParticles;
    public bool useFootParticlesFromStates;

    readonly List<SceneObject> footPrints = [];
    float destroyFootPrintsTimer;
    bool lastWasRight;

    void LeavePrint(footStepsLayer surface, footStep.footType side)
    {
        if (!useFootPrints) return;

        var from = side == footStep.footType.right ? rightFoot : leftFoot;
        var position = from?.Transform.Position ?? Transform.Position;
        // A step without feet takes turns: lastWasRight starts false, so with a distance of .2 the
        // first print lies .2 to the right, the next .2 to the left. The small lift has the ray
        // start above the ground.
        if (side == footStep.footType.center)
        {
            lastWasRight = !lastWasRight;
            side = lastWasRight ? footStep.footType.right : footStep.footType.left;
            position = Transform.Position + Transform.Right * (lastWasRight ? distanceBetweenPrintsInFisrtPerson : -distanceBetweenPrintsInFisrtPerson)
                + Transform.Up * .1f;
            from = SceneObject;
        }

        bool own = useFootPrintsFromStates && surface.useFootPrints, right = side == footStep.footType.right;
        // A surface set to use its own prints gets no general one in place of a print it lacks;
        // that side then leaves nothing.
        var print = right ? own ? surface.rightFootPrint : rightFootPrint : own ? surface.leftFootPrint : leftFootPrint;
        if (print == null || !Physics.Ray(position, TowardsGround, out var ground, maxFootPrintDistance, layer, triggers: false)) return;

        // Gives a direction that lies in the ground, even on a slope or a wall: a right of (1, 0,
        // 0) and a normal of (0, 1, 0) make (0, 0, 1).
        var ahead = Vector3.Cross((from ?? SceneObject).Transform.Right, ground.Normal);
        // Raised a little, since a print in the very plane of the ground would flicker against it.
        var made = Make(print, ground.Point + Transform.Up * .013f, Quaternion.Look(ahead, ground.Normal));
        made.Transform.SetParent(ground.SceneObject.Get<parentAssignedSystem>()?.getAssignedParentTransform() ?? decalManager.getDecalParent());
        if (vanishFootPrints) made.Get<fadeObject>()?.activeVanish(vanishSpeed);
        if (usePoolingSystemEnabled) return;

        footPrints.Add(made);
        // A limit below 1 counts as none. With 3, the fourth print drives out the oldest, which
        // stands first in the list.
        if (!useFootPrintMaxAmount || footPrintMaxAmount < 1 || footPrints.Count <= footPrintMaxAmount) return;

        footPrints[0]?.Destroy();
        footPrints.RemoveAt(0);
    }

    void ScatterParticles(footStepsLayer surface, footStep.footType side)
    {
        if (!useFootParticles) return;

        var particles = useFootParticlesFromStates && surface.useFootParticles ? surface.footParticles : footParticles;
        // A step of no particular side counts as the right foot here, and as the character itself
        // where that foot is missing.
        var foot = side == footStep.footType.left ? leftFoot : rightFoot;
        if (particles != null) Make(particles, (foot ?? SceneObject).Transform.Position, Transform.Rotation).Transform.SetParent(decalManager.getDecalParent());
    }

    void RemovePrintsInTime()
    {
        if (!removeFootPrintsInTime || footPrints.Count == 0) return;

        // One timer serves the whole list and stands still while it is empty. With 10 seconds,
        // prints made at 0 and at 9 both go just after 10.
        destroyFootPrintsTimer += Time.FrameTime;
        if (destroyFootPrintsTimer <= timeToRemoveFootPrints) return;

        foreach (var print in footPrints) print?.Destroy();
        footPrints.Clear();
        destroyFootPrintsTimer = 0;
    }

    SceneObject Make(SceneObject template, Vector3 position, Quaternion rotation) =>
        usePoolingSystemEnabled ? Qorvel_PoolingSystem.Spawn(template, position, rotation) : template.Clone(position, rotation);
}
