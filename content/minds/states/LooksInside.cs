namespace HollowHunt;

/// <summary>Goes to a place where one can hide, listens before it, brings its face to the slits, and opens it.</summary>
public sealed class LooksInside : MindState
{
    /// <summary>Seconds for which it stands and listens before it opens.</summary>
    const float Listens = 2.2f;

    /// <summary>Seconds for which nobody looks there again.</summary>
    const float Again = 30;

    /// <summary>Seconds for which it remembers that it has just seen him.</summary>
    const float Witnessed = .4f;

    /// <summary>Metres from which it reaches in.</summary>
    const float Reach = 1.4f;

    /// <summary>Metres before a place at which it stops first: not all of them are thin.</summary>
    const float Stops = .6f;

    /// <summary>Metres from the eyes of whoever is in there to its feet, at the least.</summary>
    const float Nearest = .3f;

    /// <summary>Metres from the eyes of whoever is in there to its feet, at the most.</summary>
    const float Farthest = 1.3f;

    /// <summary>Metres by which its eyes are higher than his for each metre between them: there is a slit, and none straight ahead.</summary>
    const float Slit = .17f;

    /// <summary>Metres by which it leans aside, to try one eye and then the other.</summary>
    const float Tries = .07f;

    /// <summary>Metres a second at which it shuffles up to it.</summary>
    const float Shuffles = 1;

    /// <summary>Metres to which it can bow.</summary>
    const float Lowest = 1.4f;

    /// <summary>Shares of what is left that it makes good in a second: whoever hurries has his head swing past the slits.</summary>
    const float Calmly = 7;

    /// <summary>Metres by which it bows less than that, as it bends its neck besides.</summary>
    const float Lightly = .14f;

    List<Hidden> hideouts;
    Hidden opens;
    float listensSince;
    bool peers, hid;

    public override bool IsDue => opens != null && mind.IsSentOut && mind.Prey is { } prey && !prey.isCharacterVisibleToAI();
    public override float Pace => mind.State<Stalks>().Pace;

    /// <returns>Whether there is one near its prey into which nobody has looked for a while.</returns>
    public bool Choose(Vector3 prey, float within)
    {
        hideouts ??= Scenes.FindAll<Hidden>();
        opens = null;
        foreach (var place in hideouts)
            if (place != null && Time.Now > place.SearchedAt + Again && IsWorthIt(place) && Vector3.Distance(place.Before, prey) < within
                && (opens is null || Vector3.DistanceSquared(place.Before, Here) < Vector3.DistanceSquared(opens.Before, Here))) opens = place;
        if (opens is null) return false;

        GoTo(opens);
        return true;
    }

    public void GoTo(Hidden place)
    {
        opens = place;
        (opens.SearchedAt, listensSince) = (Time.Now, 0);
        errand.GoTo(opens.Before + opens.Transform.Forward * Stops);
    }

    /// <summary>Whoever lives in some of them looks into those first.</summary>
    bool IsWorthIt(Hidden place) =>
        mind.IsInEarnest || mind.KnowsHim || place.SecondsOfSearch >= Temper.Overlooks || Temper.MovesIn && mind.State<MovesIn>().LivesIn(place);

    public override void Notice()
    {
        if (Temper.Overlooks == 0 || !mind.IsHunting) return;

        bool hides = mind.Prey?.isCharacterVisibleToAI() == false;
        if (hides && !hid && !mind.KnowsHim && !mind.State<MovesIn>().IsDue && Time.Now > senses.lastTimeEnemyVisible + Witnessed) mind.BelieveGone();
        hid = hides;
    }

    public override void Forget() => opens = null;

    public override void GoOn()
    {
        if (Vector3.Distance(Here, opens.Before) > Reach)
        {
            errand.LookAbout();
            if (errand.IsOnItsWay) return;

            // somebody else may get there
            opens.SearchedAt = float.NegativeInfinity;
            opens = null;
            return;
        }

        // the one inside hears it breathe, and may still hope
        if (listensSince == 0) listensSince = Time.Now;
        senses.lookAtDirection(-opens.Transform.Forward);
        if (peers || errand.HasArrived) Peer();
        if (Time.Now < listensSince + Listens) return;

        Hold(false);
        var place = opens;
        opens = null;
        if (place.place.hidingCharacter && mind.SparesHidden()) mind.BelieveGone();
        else place.LookInto(mind.SceneObject);
    }

    public override void End()
    {
        if (peers) Hold(false);
    }

    /// <summary>With its face before the slits, however it came and however tall it is.</summary>
    void Peer()
    {
        var body = mind.Get<Animator>();
        var eyes = opens.view.Transform.Position;
        var ahead = opens.Transform.Forward;
        var (face, skeleton) = (mind.creature.LooksWith, body.Skeleton);
        (legs as Striding)?.Face(-ahead);
        float crown = MathF.Max(skeleton.Tip(Bone.Head).Y, skeleton.Position(Bone.UpperChest).Y + body.Load.Y);
        mind.Get<Stooping>()?.Bow(MathF.Max(Lowest, eyes.Y - Here.Y + crown - skeleton.Position(face.Bone).Y - face.Middle.Y + Lightly));
        if (body.GetBone(face.Bone) is { } head)
        {
            var (before, side) = (Here - head.ToWorldPoint(face.Middle), opens.Transform.Right);
            float leans = Vector3.Dot(before, side);
            float away = Math.Clamp(mind.creature.LooksFrom + Vector3.Dot(before, ahead), Nearest, Farthest);
            var stand = eyes + ahead * away + side * (leans - Math.Clamp(leans, -Tries, Tries));
            mind.Get<DoorSpace>()?.Rise((eyes.Y + Slit * mind.creature.LooksFrom - Here.Y + before.Y) * Calmly * Time.FrameTime);
            stand = stand.WithY(Here.Y);
            mind.Transform.Position = Vector3.MoveTowards(Here, stand, MathF.Min(Shuffles, Calmly * Vector3.Distance(Here, stand)) * Time.FrameTime);
        }
        mind.Get<Guise>()?.Bring(eyes + ahead * mind.creature.LooksFrom + new Vector3(0, Slit * mind.creature.LooksFrom, 0));
        if (peers) return;

        // its feet stay, and its head does what it does in there
        Hold(true);
        legs.removeTarget();
        if (mind.creature.Kneels != null) body.CrossFade("Kneel", .6f, 0);
        body.CrossFade("Peer", .35f, body.LayerIndex("Meanwhile"));
        opens.Get<SoundSource>().PlayOnce(mind.creature.Feels);
    }

    void Hold(bool state)
    {
        peers = state;
        mind.Get<headTrack>().setHeadTrackEnabledState(!state);
        if (mind.Get<Hangs>() is { } loose) loose.IsHeld = state;
    }
}
