namespace HollowHunt;

/// <summary>A mount breathes, is heard where it steps, bites for its rider, and falls limp when it dies; some time later it gets up again.</summary>
sealed class Steed : Behaviour
{
    /// <summary>Seconds that it lies, and metres a second from which on its rider goes on without it.</summary>
    const float Lies = 12, Thrown = 4.5f;

    /// <summary>Seconds from one bite to the next, until its teeth meet, and metres that they reach round its mouth.</summary>
    const float Snaps = .85f, Meets = .36f, Wide = .75f;

    /// <summary>Seconds between two steps that are heard, however many legs it has.</summary>
    const float EachStep = .09f;

    static readonly Sound snap = new("teeth meet", 3, i =>
        Knocks.Board.Struck(3200, i + 4, 1.6f).With(Wave.Noise(.2f, i + 9).Band(900, 1.2f).Struck(.09f), .7f).Loud(-16).Samples);

    public vehicleHUDManager hub;
    public ragdollActivator limbs;
    /// <summary>What others bump into while it stands.</summary>
    public SceneObject solid;
    public Throat voice;
    /// <summary>On the body at rest.</summary>
    public Vector3 mouth;
    public float harm;

    readonly SoundSource breath = new() { NearDistance = 4, FarDistance = 30 }, throat = new() { NearDistance = 3, FarDistance = 50 },
        feet = new() { NearDistance = 7, FarDistance = 60 };
    readonly List<Collider> bitten = [];
    LegWalk legs;
    WallWalker climbs;
    playerController runs;
    float bites = float.NegativeInfinity, breathes, effort, nextStep;

    Vector3 Mouth => Transform.ToWorldPoint(mouth);

    protected override void OnCreate()
    {
        SceneObject.Add(new SceneObject("Breath") { Position = mouth, Parts = [breath, new SceneObject("Throat") { throat }] });
        SceneObject.Add(new SceneObject("Feet") { feet });
    }

    protected override void OnStart()
    {
        legs = Get<LegWalk>();
        climbs = Get<WallWalker>();
        runs = Get<playerController>();
        legs.SetDown += Step;
    }

    protected override void OnFrame()
    {
        if (hub.destroyed) return;

        // in a leap its legs no longer reach for the ground
        bool flies = climbs != null ? !climbs.holds : !runs.playerOnGround;
        legs.Weight = Maths.MoveTowards(legs.Weight, flies ? 0 : 1, Time.FrameTime * 7);
        if (climbs != null) Get<Animator>().SetInteger("State", flies ? 2 : 1);

        // out of breath for a while after a run
        float now = hub.currentVehicleVelocity().Length() / hub.mainVehicleController.getMaxForwardSpeed();
        effort = Maths.MoveTowards(effort, now, Time.FrameTime * (now > effort ? .25f : .08f));
        (breath.Volume, breath.Pitch) = (Maths.Lerp(.7f, 1.1f, effort), 1 + .25f * effort);
        if (!breath.IsPlaying)
        {
            breath.Sound = effort > .4f ? voice.Chase : voice.Idle;
            breath.Play();
        }
        breathes -= Time.FrameTime;
        if (breathes > 0) return;

        breathes = Maths.Lerp(2.6f, .6f, effort) * Chance.Range(.85f, 1.15f);
        Sprays.Wisp.Throw(2 + (int)(effort * 4), Mouth, Transform.Rotation, hub.currentVehicleVelocity());
    }

    /// <summary>Called by the rider's key.</summary>
    public void Bite()
    {
        if (hub.destroyed || Time.Now < bites + Snaps) return;

        bites = Time.Now;
        Get<Animator>().SetTrigger("Attack");
        throat.PlayOnce(voice.Notice, .6f);
        StartRoutine(Close());

        IEnumerator<Wait> Close()
        {
            yield return Wait.Seconds(Meets);
            if (hub.destroyed) yield break;

            throat.PlayOnce(snap);
            Physics.OverlapSphere(Mouth, Wide, bitten, triggers: false);
            HashSet<SceneObject> met = [];
            foreach (var flesh in bitten)
            {
                if (flesh.Transform.IsBelow(Transform) || !met.Add(applyDamage.getCharacterOrVehicle(flesh.SceneObject) ?? flesh.SceneObject)) continue;

                applyDamage.Hurt(flesh.SceneObject, new(harm, Transform.Forward, flesh.ClosestPoint(Mouth), hub.getCurrentDriver(), SceneObject));
            }
        }
    }

    public void Die()
    {
        var (speed, riders) = (hub.currentVehicleVelocity(), hub.getPassengerGameObjectList().ToArray());
        // at rest he steps off
        hub.ejectPassengerForce = speed.Length() < Thrown ? 0 : 1;
        hub.ejectFromVehicle();
        foreach (var rider in riders)
        {
            if (rider == null || speed.Length() < Thrown || rider.Get<ragdollActivator>() is not { } body) continue;

            body.pushCharacterWithoutForce();
            if (body.isRagdollActive()) body.setVelocityToRagdollInDirection(speed + Vector3.Up * 2);
        }
        Rest(true);
        breath.Stop();
        throat.PlayOnce(voice.Notice);
        limbs.die(Mouth);
        StartRoutine(Rise());
    }

    /// <summary>Its limbs alone are what can be touched of it.</summary>
    void Rest(bool state)
    {
        solid.Active = legs.Enabled = !state;
        hub.setVehicleInteractionTriggerState(!state);
    }

    IEnumerator<Wait> Rise()
    {
        yield return Wait.Seconds(Lies);
        limbs.setcheckToGetUpState();
        while (limbs.currentState != ragdollActivator.ragdollState.animated) yield return Wait.Frame;

        hub.fixDestroyedVehicle();
        Rest(false);
    }

    void Step(WalkingLeg leg, Vector3 place)
    {
        if (Time.Now < nextStep) return;

        nextStep = Time.Now + EachStep;
        if (!Physics.Ray(place + Transform.Up * .2f, -Transform.Up, out var ground, .5f, Mount.Firm, triggers: false)) return;

        Enum.TryParse(ground.SceneObject.Get<footStepSurfaceSystem>()?.surfaceName, out Ground kind);
        float hard = Maths.Share(0, hub.mainVehicleController.getMaxForwardSpeed(), hub.currentVehicleVelocity().Length());
        feet.PlayOnce(Steps.On(kind, heavy: true), Maths.Lerp(.25f, .7f, hard));
        if (hard > .5f && kind != Ground.Water) Sprays.EarthDust.Throw(2, place, Quaternion.Look(Transform.Up - Transform.Forward * .5f, Transform.Forward));
    }
}
