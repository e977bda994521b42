namespace HollowHunt;

/// <summary>What is seen and heard of somebody in water: how he falls in, each stroke, his wake, the breath that he lets go, and the next one.</summary>
public class SwimmersTrace : Behaviour
{
    /// <summary>Metres a second at which a fall is a splash, and at which it can't be a larger one.</summary>
    const float Slow = 3, Fast = 16;

    /// <summary>Seconds below after which one gasps for air, and between two breaths that are let go.</summary>
    const float Long = 7, LetsGo = 2.6f;

    /// <summary>Metres from which on he is heard less: whoever looks on from behind him is nearer.</summary>
    const float Near = 3.5f;

    public const string Air = "Under water";

    public swimSystem swimmer;
    public oxygenSystem air;
    public Drenched clothes;

    static readonly Quaternion up = Quaternion.Euler(-90, 0, 0);

    playerController who;
    Transform head;
    bool wasInWater, wasBelow, hasSwum;
    Vector3 lastStep;
    float belowSince, bubbles, foam, stroke;

    protected override void OnStart()
    {
        who = swimmer.mainPlayerController;
        head = who.animator.GetBone(Bone.Head);
    }

    protected override void OnFrame()
    {
        // also of whoever sits in a sunken car or drifts about limp; half a head above is enough for a mouth; the hold of a ship has air
        bool isBelow = !who.movingInsideVehicle && Water.At(head.Position + Vector3.Up * .1f) != null;
        if (isBelow != wasBelow) Dip(isBelow, head.Position);
        if (isBelow) Breathe();

        bool isInWater = swimmer.swimSystemActive;
        if (!isInWater && !wasInWater) return;

        var feet = who.playerTransform.Position;
        float level = feet.Y + swimmer.currentDistanceToSurface;
        if (isInWater && !wasInWater) FallIn(feet.WithY(level));
        if (!isInWater && wasInWater) clothes?.Leave(hasSwum);
        hasSwum &= isInWater;
        wasInWater = isInWater;

        if (swimmer.behaviorCurrentlyActive) Swim(level);
        else if (swimmer.walkingOnWater && !who.isPlayerDriving()) Wade(feet.WithY(level));
    }

    /// <summary>Each step pushes water aside.</summary>
    void Wade(Vector3 place)
    {
        if (Vector3.Distance(place, lastStep) < .75f) return;

        lastStep = place;
        if (swimmer.currentDistanceToSurface < .06f) return;

        var speed = who.mainRigidbody.Velocity;
        Sprays.Splash.Throw((int)(6 * speed.Length()), place, up, speed * .6f - Vector3.Up * 2.6f);
        Sprays.Foam.Throw(2, place, up);
        Sounds.PlayAt(Waters.Slap, place, MathF.Min(1, .25f + .12f * speed.Length()), 1, Near, 30);
    }

    void FallIn(Vector3 place)
    {
        float speed = who.mainRigidbody.Velocity.Length(), share = Maths.Share(Slow, Fast, speed);
        if (share <= 0) return;

        Sprays.Splash.Throw((int)(30 + 170 * share), place, up, new(0, 2.4f * share, 0));
        Sprays.Foam.Throw((int)(12 + 30 * share), place, up);
        // a crown that opens
        for (int i = 0; i < 9; i++)
        {
            var away = Quaternion.About(Vector3.Up, i * 40) * new Vector3(0, 0, .35f);
            Sprays.Mist.Throw(1 + (int)(2 * share), place + away, Quaternion.Look(away + Vector3.Up * .6f), Vector3.Up * (1 + 3 * share));
        }
        if (share > .4f) Sounds.PlayAt(Waters.Plunge, place, .4f + .6f * share, 1, 4, 70);
        if (share > .4f) who.playerCameraTransform?.SceneObject.GetBelow<headBob>()?.setExternalShakeStateByName("Fall", 1);
    }

    void Dip(bool below, Vector3 place)
    {
        wasBelow = below;
        if (below)
        {
            belowSince = Time.Now;
            bubbles = Time.Now + .2f;
            air?.activateOxygenState(Air);
            return;
        }
        air?.disableOxygenState(Air);
        if (!swimmer.swimSystemActive) return;

        Sprays.Water.Throw(14, place, up);
        Sprays.Foam.Throw(6, place, up);
        Sounds.PlayAt(Waters.Surfacing, place, .8f, 1, Near, 30);
        if (Time.Now > belowSince + Long) Sounds.PlayAt(Breaths.Gasp, place, 1, 1, Near, 20);
    }

    void Breathe()
    {
        if (Time.Now < bubbles) return;

        bubbles = Time.Now + LetsGo;
        var mouth = head.Position + who.playerTransform.Forward * .14f;
        Sprays.Bubbles.Throw(Time.Now < belowSince + 1 ? 40 : 14, mouth, up);
        Sounds.PlayAt(Waters.Bubbles, mouth, .8f, 1, Near, 15);
    }

    /// <summary>With each pull of his arms, and foam behind him.</summary>
    void Swim(float level)
    {
        hasSwum = true;
        float before = stroke, speed = who.mainRigidbody.Velocity.Length();
        // two arms one after the other pull twice as often
        float pulls = swimmer.turboActive && swimmer.currentlyOnSurface ? 2 : 1;
        stroke = Maths.Repeat((who.animator.CurrentState().Time - swimmer.pullsAt) * pulls, 1);
        bool moves = swimmer.totalForce.LengthSquared() > 1;
        if (stroke < before && moves)
        {
            var hands = who.playerTransform.Position + who.playerTransform.Forward * .6f;
            if (!swimmer.currentlyOnSurface) Sounds.PlayAt(Waters.StrokeBelow, hands, .7f, 1, Near, 15);
            else
            {
                Sounds.PlayAt(swimmer.turboActive ? Waters.Slap : Waters.Stroke, hands.WithY(level), .8f, 1, Near, 30);
                Sprays.Water.Throw(swimmer.turboActive ? 16 : 5, hands.WithY(level), up);
            }
        }
        if (!swimmer.currentlyOnSurface || speed < .5f || Time.Now < foam) return;

        foam = Time.Now + .5f / speed;
        Sprays.Foam.Throw(swimmer.turboActive ? 3 : 1, who.playerTransform.Position.WithY(level) - who.playerTransform.Forward * .5f, up);
    }
}
