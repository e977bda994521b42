namespace HollowHunt;

/// <summary>Through his own eyes a fighter sees his fists, and whether they block: until he strikes he holds them higher than he seems to from outside.</summary>
public class FistsInSight : Behaviour
{
    /// <summary>Metres from where the movement has them, and shares of the way in a second.</summary>
    const float Up = .11f, Ahead = .07f, Comes = 6;

    static readonly LimbGoal[] hands = [LimbGoal.LeftHand, LimbGoal.RightHand];

    float weight;

    protected override void OnIkPass(int layer)
    {
        bool isSeen = Get<playerController>() is { fullBodyAwarenessActive: true, closeCombatAttackInProcess: false, actionActive: false, isDead: false }
            && Get<closeCombatSystem>() is { currentPlayerMode: true };
        weight = Maths.MoveTowards(weight, isSeen ? 1 : 0, Time.FrameTime * Comes);
        if (weight == 0) return;

        var body = Get<Animator>();
        var by = (Transform.Up * Up + Transform.Forward * Ahead) * Maths.SmoothStep(weight);
        foreach (var hand in hands)
        {
            if (body.GetIkPositionWeight(hand) > 0) continue;

            body.SetIkPosition(hand, body.GetIkPosition(hand) + by);
            body.SetIkPositionWeight(hand, 1);
        }
    }
}
