namespace HollowHunt;

/// <summary>What befalls him and his leader: shots that go astray, opponents, and deep water.</summary>
partial class Companion
{
    /// <summary>Hits that he takes for accidents, seconds until they are forgotten, and within which all count as one.</summary>
    const int Accidents = 2;
    const float Forgets = 25, AtOnce = .6f;

    /// <summary>Seconds for which he wants to hear nothing of whoever has shot him again and again.</summary>
    const float Sulks = 60;

    /// <summary>Metres that he goes away when he has had enough.</summary>
    const float Away = 14;

    /// <summary>Metres up to his mouth, and seconds after which he has got out of the water.</summary>
    const float Mouth = 1.45f, Sinks = 1.5f;

    const string Careful = "Watch it!", Enough = "I've had enough of you.";

    int accidents;
    float hurtAt = float.NegativeInfinity, sulksUntil, sinksSince;
    Vector3? dry;

    /// <summary>Whoever is no enemy hasn't meant it, unless he goes on with it.</summary>
    public void BeHurt(SceneObject attacker)
    {
        if (attacker == null || attacker == SceneObject || body.isDead) return;
        if (mind.checkCharacterFaction(attacker, false))
        {
            mind.checkShootOrigin(attacker);
            return;
        }
        if (Time.Now < hurtAt + AtOnce) return;

        accidents = Time.Now < hurtAt + Forgets ? accidents + 1 : 1;
        hurtAt = Time.Now;
        if (accidents > Accidents) GoAwayFrom(attacker);
        else
        {
            Say(Careful);
            // out of the line of fire
            if (!mind.onSpotted) Get<playerActionSystem>().activateCustomAction((Chance.Share < .5f ? Clips.EvadeLeft : Clips.EvadeRight).Name);
        }
    }

    /// <summary>He can be won over again.</summary>
    void GoAwayFrom(SceneObject attacker)
    {
        if (Leader == attacker)
        {
            Say(Enough);
            sulksUntil = Time.Now + Sulks;
            Stop();
            mind.removeCurrentPartner();
            now = Commands.Follow;
            Offer();
        }
        if (Leader != null) return;

        var way = (Transform.Position - attacker.Transform.Position).WithY(0).Normalized;
        if (!NavMesh.Sample(Transform.Position + way * Away, Away / 2, legs.agent.AreaMask, out var ground)) return;

        post ??= MakeMark("Post");
        post.Position = ground.Position;
        GoTo(post);
    }

    /// <summary>Whoever hurts his leader has to do with him, too.</summary>
    void StandBy(SceneObject leader, bool state)
    {
        if (leader?.Get<health>() is not { } life) return;

        life.eventOnDamageWithAttacker.RemoveListener(Defend);
        if (!state) return;

        life.useEventOnDamageWithAttacker = true;
        life.eventOnDamageWithAttacker.AddListener(Defend);
    }

    void Defend(SceneObject attacker)
    {
        if (attacker != null && !body.isDead && !body.driving && !mind.onSpotted && !Hides && !mind.ignoreAttackTargetsIfFollowingPartner
            && mind.checkCharacterFaction(attacker, false)) mind.enemyAlert(attacker);
    }

    protected override void OnDisable()
    {
        StandBy(company, false);
        company = null;
    }

    /// <summary>He can't swim, and is soon back where he stood last.</summary>
    void KeepDry()
    {
        if (body.driving || Water.At(Transform.Position + Vector3.Up * Mouth) == null)
        {
            sinksSince = Time.Now;
            if (body.playerOnGround && !body.driving && Under(body) == null && NavMesh.Sample(Transform.Position, Touches, legs.agent.AreaMask, out var ground))
                dry = ground.Position;
        }
        else if (Time.Now > sinksSince + Sinks && dry is { } place) PutTo(place);
    }
}
