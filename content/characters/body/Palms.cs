namespace HollowHunt;

/// <summary>Hands that lie on walls and doors where they would go through them.</summary>
public class Palms : Behaviour
{
    /// <summary>Metres from the wrist to where the fingers feel a wall, and from the wall to the wrist that lies on it.</summary>
    const float Feels = .2f, Thick = .05f;

    /// <summary>Shares of a second in which a hand takes to a wall, and in which it lets go.</summary>
    const float Takes = 9, LetsGo = 4;

    /// <summary>Metres from which on nobody sees it.</summary>
    const float Far = 14;

    struct Hand
    {
        public Transform Shoulder;
        public Vector3 Place, Normal;
        public float Weight;
    }

    readonly Hand[] hands = new Hand[2];
    Animator animator;
    Body body;

    protected override void OnStart()
    {
        (animator, body) = (Get<Animator>(), Get<Body>());
        for (int i = 0; i < 2; i++) hands[i].Shoulder = animator.GetBone(Bone.LeftUpperArm + i);
    }

    protected override void OnIkPass(int layer)
    {
        // its face is being shown, and the hands belong to that
        if (body is not { IsKinematic: false } || Camera.Main is not { } eyes || Vector3.Distance(eyes.Transform.Position, Transform.Position) > Far) return;

        for (int i = 0; i < 2; i++) Lay(ref hands[i], LimbGoal.LeftHand + i);
    }

    void Lay(ref Hand hand, LimbGoal goal)
    {
        Vector3 shoulder = hand.Shoulder.Position, arm = animator.GetIkPosition(goal) - shoulder, way = arm.Normalized;
        bool touches = Physics.Ray(shoulder, way, out var wall, arm.Length() + Feels, GameLayers.Ground, triggers: false);
        if (touches) (hand.Place, hand.Normal) = (wall.Point - way * Feels * .5f + wall.Normal * Thick, wall.Normal);
        hand.Weight = Maths.MoveTowards(hand.Weight, touches ? 1 : 0, (touches ? Takes : LetsGo) * Time.FrameTime);
        if (hand.Weight == 0) return;

        // the fingers point up and ahead along the wall
        var fingers = (Vector3.UnitY + Transform.Forward * .7f).OnPlane(hand.Normal);
        animator.SetIkPosition(goal, hand.Place);
        animator.SetIkPositionWeight(goal, hand.Weight);
        animator.SetIkRotation(goal, Quaternion.Look(fingers, hand.Normal));
        animator.SetIkRotationWeight(goal, hand.Weight);
    }
}
