namespace HollowHunt;

/// <summary>Lies on the way that it came, rears before whoever is near, and lies flat for whom it lets pass. Whoever treads on it stumbles.</summary>
public sealed class Rippling : Trailing
{
    public Ripples form;

    /// <summary>The share to which it rears while it goes.</summary>
    const float Lifts = .46f;

    /// <summary>The share to which it rears where it stands.</summary>
    const float Looks = .8f;

    /// <summary>The share to which it rears before somebody.</summary>
    const float Rears = 1;

    /// <summary>Metres to somebody before whom it rears.</summary>
    const float Near = 5.5f;

    /// <summary>Shares by which it rears in a second.</summary>
    const float Quick = 1.2f;

    /// <summary>Metres a second below which it stands.</summary>
    const float Stands = .3f;

    /// <summary>Metres above it at which feet still touch it.</summary>
    const float Tread = .16f;

    /// <summary>Seconds for which whoever has trodden on it can't go on.</summary>
    const float Trips = .55f;

    /// <summary>Seconds after that after which it has him if he is still there.</summary>
    const float Has = 1.5f;

    /// <summary>Seconds until it feels him again.</summary>
    const float Again = 3;

    /// <summary>Metres from its front within which nobody treads on it, but is caught.</summary>
    const float Front = 1;

    /// <summary>Metres to its side from which on he is off it.</summary>
    const float Beside = .15f;

    /// <summary>Metres a second at which it draws his feet to its middle.</summary>
    const float Draws = 9;

    /// <summary>Degrees by which he looks down at it.</summary>
    const float LooksDown = 64;

    /// <summary>How soon his view is down there.</summary>
    const float Falls = 11;

    /// <summary>Seconds for which it comes for him after that, whatever he does.</summary>
    const float Resents = 5;

    /// <summary>Metres by which it bows up before and behind his feet.</summary>
    const float Bows = .5f;

    /// <summary>Metres from his feet to where it bows up most.</summary>
    const float Around = .62f;

    float reared, trodAt = float.NegativeInfinity;
    /// <summary>Where he stumbles to, and where its front stays meanwhile.</summary>
    Vector3 drawn, lies;
    bool isOff, holds;
    int beats;

    protected override Lengthy Body => form;

    public override bool IsSolid => false;

    protected override void Take()
    {
        Follow();
        bool threatens = Mind.Distance < Near && Mind.IsHunting, lets = Mind.IsInDoubt || Mind.Now is Misses;
        float wants = lets ? 0 : threatens ? Rears : Mind.Get<Body>().Velocity.WithY(0).Length() < Stands ? Looks : Lifts;
        // it would draw itself from under his feet
        if (isOff || Time.Now > trodAt + Has) reared = Maths.MoveTowards(reared, wants, Time.FrameTime * Quick);

        form.Lie(Lengths, reared, Gone, Joints, At);
        FeelFeet();
        Lay(Behind);
        Beat();
    }

    /// <summary>Whoever treads on it stumbles, and has to be off it again in a moment.</summary>
    void FeelFeet()
    {
        if (Mind.Player is not { } him) return;
        if (him.isPlayerDead() || Seizes.HolderOf(him) != null)
        {
            if (holds) GetUp(him);
            trodAt = float.NegativeInfinity;
            return;
        }

        float passed = Time.Now - trodAt;
        if (passed > Again)
        {
            bool treads = Mind.IsTouched && Mind.IsSentOut && Vector3.Distance(him.Transform.Position, Walker.Position) > Front;
            if (treads && Mind.See(him.SceneObject).Speed > Stands) Trip(him);
            return;
        }
        if (passed < Trips) Draw(him);
        else if (holds) GetUp(him);
        isOff |= !IsOn(him.Transform.Position, Beside);
        if (!isOff && passed < Has) Mind.Transform.Position = lies;
        if (passed > Has) return;

        float bows = Bows * MathF.Sin(passed / Has * MathF.PI);
        for (int i = 0; i < Joints.Length; i++)
        {
            float far = ((Joints[i] - him.Transform.Position).WithY(0).Length() - Around) / (Around / 2);
            Joints[i] += new Vector3(0, bows * MathF.Exp(-far * far), 0);
        }
        if (!isOff && passed > Has - .1f) Mind.Mercy.Take(him, Taken.Held);
    }

    /// <summary>He is on his knees, and sees what he has trodden on.</summary>
    void Draw(playerController him)
    {
        him.Transform.Position = Vector3.MoveTowards(him.Transform.Position, drawn.WithY(him.Transform.Position.Y), Draws * Time.FrameTime);
        var view = him.Get<playerComponentsManager>().mainPlayerCamera;
        view.setLookAngleValue(new(0, float.Lerp(view.lookAngle.Y, LooksDown, Maths.Approach(Falls, Time.FrameTime))));
    }

    void GetUp(playerController him)
    {
        holds = false;
        him.GiveBack(this);
        him.setCrouchState(false);
    }

    /// <summary>It takes his feet, and knows where he is.</summary>
    void Trip(playerController him)
    {
        (trodAt, isOff) = (Time.Now, false);
        lies = Mind.Transform.Position;
        drawn = him.Transform.Position + him.Get<Body>().Velocity.WithY(0).Normalized * (form.Wide / 2);
        holds = true;
        him.Take(this, Claim.Movement | Claim.Turning);
        him.setCrouchState(true);
        him.setPlayerVelocityToZero();
        him.headBobManager?.setExternalShakeStateByName("Fall", 1.6f);
        Mind.Announce(Treads.Beaten, 3);
        Mind.Resent(Resents);
        Mind.WhirlRound();
    }

    /// <summary>Each wave that gets to the front strikes the ground.</summary>
    void Beat()
    {
        int now = (int)(Gone * Ripples.Runs / Ripples.Wave);
        if (now != beats && Mind.creature.Tread is { } tread) Get<SoundSource>().PlayOnce(tread);
        beats = now;
    }

    float Behind(int bone) => MathF.Max(Lengths.Take(bone).Sum() - Ripples.Rises * reared, 0);

    public override bool Touches(playerController somebody) => IsOn(somebody.Transform.Position, 0);

    /// <summary>He stumbles first.</summary>
    public override bool Catches(playerController somebody) => false;

    bool IsOn(Vector3 feet, float beside)
    {
        for (int i = 0; i < form.Spine.Length; i++)
        {
            Vector3 from = Joints[i + 1], along = Joints[i] - from;
            var nearest = from + along * Math.Clamp(Vector3.Dot(feet - from, along) / along.LengthSquared(), 0, 1);
            // what has reared stands before him
            if ((feet - nearest).WithY(0).Length() < form.Wide / 2 + beside && feet.Y - nearest.Y < Tread) return true;
        }
        return false;
    }
}
