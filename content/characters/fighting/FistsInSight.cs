namespace HollowHunt;

/// <summary>
/// Raised fists stay up while he goes or crouches. Through his own eyes a fighter sees them, and whether they block: until he strikes, they don't
/// sink out of his sight.
/// </summary>
public class FistsInSight : Behaviour
{
    /// <summary>Of the animator: arms that keep their guard, whatever the rest of the body does.</summary>
    internal const string Raised = "Fists Raised";

    /// <summary>How far below the middle of the view a wrist may be for each metre ahead, and the metres from the eyes at which it isn't in the way.</summary>
    const float Lowest = .42f, Nearest = .36f;

    /// <summary>Metres by which it is moved at the most, and shares of that in a second.</summary>
    const float Most = .3f, Comes = 6;

    /// <summary>The share of the way up that it is lifted: steps are still seen in it.</summary>
    const float Lifted = .8f;

    /// <summary>Metres.</summary>
    const float AtHead = .5f;

    static readonly LimbGoal[] hands = [LimbGoal.LeftHand, LimbGoal.RightHand];

    float weight;

    protected override void OnFrame()
    {
        // a sprint needs the arms, and whoever stands is on his guard with his whole body
        bool keepsGuard = Get<playerController>() is { isDead: false, actionActive: false, playerOnGround: true } who
            && Get<closeCombatSystem>().currentPlayerMode && (who.crouching || who.isMoving && !who.running);
        Get<Animator>().SetInteger(Raised, keepsGuard ? 1 : 0);
    }

    protected override void OnIkPass(int layer)
    {
        bool isSeen = Get<playerController>() is { fullBodyAwarenessActive: true, closeCombatAttackInProcess: false, isDead: false } who
            && Get<closeCombatSystem>() is { currentPlayerMode: true } fists && (fists.blockActive || !who.actionActive);
        var body = Get<Animator>();
        var eye = Get<playerComponentsManager>().mainPlayerCamera.mainCameraTransform;
        // somebody may look at him from somewhere else
        isSeen &= Vector3.Distance(eye.Position, body.GetBone(Bone.Head).Position) < AtHead;
        weight = Maths.MoveTowards(weight, isSeen ? 1 : 0, Time.FrameTime * Comes);
        if (weight == 0) return;

        foreach (var hand in hands)
        {
            if (body.GetIkPositionWeight(hand) > 0) continue;

            var place = body.GetIkPosition(hand);
            var seen = eye.ToLocalPoint(place);
            float ahead = MathF.Max(Nearest - seen.Z, 0), up = MathF.Max(-Lowest * (seen.Z + ahead) - seen.Y, 0) * Lifted;
            body.SetIkPosition(hand, place + eye.ToWorldDirection(new(0, MathF.Min(up, Most), MathF.Min(ahead, Most))) * Maths.SmoothStep(weight));
            body.SetIkPositionWeight(hand, 1);
        }
    }
}
