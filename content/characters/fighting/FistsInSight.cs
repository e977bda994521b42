namespace HollowHunt;

/// <summary>
/// Raised fists stay up while he goes or crouches. Through his own eyes a fighter sees them, and whether they block, or what else he fights with:
/// until he strikes, it doesn't sink out of his sight.
/// </summary>
public class FistsInSight : Behaviour
{
    /// <summary>Of the animator: arms that keep their guard, whatever the rest of the body does.</summary>
    internal const string Raised = "Fists Raised";

    /// <summary>How far below the middle of the view a wrist may be for each metre ahead, and the metres from the eyes at which it isn't in the way.</summary>
    const float Lowest = .42f, Nearest = .36f;
    /// <summary>Metres below the eyes, and before them, for a hand out of which a weapon rises: its end is seen.</summary>
    const float LowestArmed = .43f, NearestArmed = .2f;

    /// <summary>Metres by which it is moved at the most, and shares of that in a second.</summary>
    const float Most = .3f, Comes = 6;

    /// <summary>The share of the way up that it is lifted: steps are still seen in it.</summary>
    const float Lifted = .8f;

    /// <summary>Metres.</summary>
    const float AtHead = .5f;

    static readonly LimbGoal[] hands = [LimbGoal.LeftHand, LimbGoal.RightHand];

    float weight, armed;

    protected override void OnFrame()
    {
        // a sprint needs the arms, and whoever stands is on his guard with his whole body
        bool keepsGuard = Get<playerController>() is { isDead: false, actionActive: false, playerOnGround: true } who
            && Get<closeCombatSystem>().currentPlayerMode && (who.crouching || who.isMoving && !who.running);
        Get<Animator>().SetInteger(Raised, keepsGuard ? 1 : 0);
    }

    protected override void OnIkPass(int layer)
    {
        var hub = Get<playerComponentsManager>();
        var who = hub.mainPlayerController;
        var body = Get<Animator>();
        var eye = hub.mainPlayerCamera.mainCameraTransform;
        // somebody may look at him from somewhere else
        bool looksOut = who is { fullBodyAwarenessActive: true, closeCombatAttackInProcess: false, isDead: false }
            && Vector3.Distance(eye.Position, body.GetBone(Bone.Head).Position) < AtHead;
        bool fights = looksOut && Get<closeCombatSystem>() is { currentPlayerMode: true } fists && (fists.blockActive || !who.actionActive);
        bool carries = looksOut && !who.actionActive && who.playerStatusID is Holds.Blade or Holds.LongBlade
            && hub.mainGrabbedObjectMeleeAttackSystem is { carryingObject: true, attackInProcess: false, blockActive: false };
        weight = Maths.MoveTowards(weight, fights ? 1 : 0, Time.FrameTime * Comes);
        armed = Maths.MoveTowards(armed, carries ? 1 : 0, Time.FrameTime * Comes);
        if (weight > 0)
            foreach (var hand in hands) Lift(hand, Missing(eye.ToLocalPoint(body.GetIkPosition(hand))) * Maths.SmoothStep(weight));
        else if (armed > 0)
        {
            var seen = eye.ToLocalPoint(body.GetIkPosition(LimbGoal.RightHand));
            float up = Math.Clamp((-LowestArmed - seen.Y) * Lifted, 0, Most), ahead = Math.Clamp(NearestArmed - seen.Z, 0, Most);
            var by = new Vector3(0, up, ahead) * Maths.SmoothStep(armed);
            Lift(LimbGoal.RightHand, by);
            // both are on one shaft
            if (who.playerStatusID == Holds.LongBlade) Lift(LimbGoal.LeftHand, by);
        }

        static Vector3 Missing(Vector3 seen)
        {
            float ahead = MathF.Max(Nearest - seen.Z, 0), up = MathF.Max(-Lowest * (seen.Z + ahead) - seen.Y, 0) * Lifted;
            return new(0, MathF.Min(up, Most), MathF.Min(ahead, Most));
        }

        void Lift(LimbGoal hand, Vector3 by)
        {
            if (body.GetIkPositionWeight(hand) > 0) return;

            body.SetIkPosition(hand, body.GetIkPosition(hand) + eye.ToWorldDirection(by));
            body.SetIkPositionWeight(hand, 1);
            // a weapon goes on pointing where it does
            if (weight == 0) body.SetIkRotationWeight(hand, 1);
        }
    }
}
