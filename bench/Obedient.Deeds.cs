namespace HollowHunt.Bench;

/// <summary>What he does where he stands.</summary>
sealed partial class Obedient
{
    /// <summary>Metres to a hunter within which he steps up, and seconds after which he trusts his eyes.</summary>
    const float Near = 8, Doubts = .5f;

    /// <summary>Where he has been.</summary>
    readonly HashSet<SceneObject> left = [];
    Vector3? perch;
    SceneObject place;
    float since, pressAgain, seenAt;

    /// <summary>On to whatever is higher than it, for as long as that helps.</summary>
    bool StepsUp()
    {
        var (here, there) = (player.Transform.Position, Hunter.Transform.Position);
        if (perch is { } top)
        {
            bool helps = Hunter.IsBlind || Time.Now < since + Doubts, stays = Vector3.Distance(here, there) < Near + 3 && helps;
            // he has climbed, and stands
            if (Time.Now < since + Doubts) (player.Transform.Position, player.Get<Body>().Velocity) = (top, default);
            if (stays) player.playerInput.overrideInputValues(0, 0, true);
            else perch = null;
            return stays;
        }
        // he is still up there
        if (Hunter.IsBlind && Vector3.Distance(here, there) < Near + 3) return Stands();
        if (Vector3.Distance(here, there) > Near || Hunter.IsBlind || Hunter.Prey == null || FindStep(here, .6f, 1.9f) is not { } step) return false;

        player.Transform.Position = step.Top + Vector3.Up * .02f;
        Hold(KeyCode.LeftShift, false);
        (perch, since) = (step.Top, Time.Now);
        return true;
    }

    /// <summary>To something high enough before it is there.</summary>
    void GoToStep(Vector3 here)
    {
        const float far = 9;
        if (feared.Count == 0 || Hunter.IsBlind || perch != null || FindStep(here, .6f, far) is not { } step) return;
        if (!NavMesh.FindPath(here, step.Before, NavMesh.AllAreas, theWay) || theWay.Length > Hunter.Distance
            || theWay.Length > Vector3.Distance(Hunter.Transform.Position, step.Before)) return;

        (goal, runs) = (step.Before, true);
    }

    /// <summary>Metres to something from which it takes no time to get up there.</summary>
    const float AtHand = 4;

    /// <summary>By how much one gets off the floor at each place.</summary>
    readonly Dictionary<Vector3, float> heights = [];

    float Tall => Hunter.Get<Guise>().Shown.Get<Heaping>().Tall;

    /// <summary>The nearest thing that is higher than it, and the floor before that.</summary>
    (Vector3 Top, Vector3 Before)? FindStep(Vector3 here, float nearest, float farthest) =>
        Steps(here, nearest, farthest).Select(static step => ((Vector3, Vector3)?)step).FirstOrDefault();

    IEnumerable<(Vector3 Top, Vector3 Before)> Steps(Vector3 here, float nearest, float farthest)
    {
        const float apart = .4f, most = 1.1f, eyes = 1.6f;
        if (!NavMesh.Sample(here, most * 2, NavMesh.AllAreas, out var floor)) yield break;

        float least = Tall;
        for (float far = nearest; far < farthest; far += apart)
            for (int way = 0; way < 16; way++)
            {
                var above = here + Quaternion.About(Vector3.Up, way * 22.5f) * new Vector3(0, eyes, far);
                if (Engine.Physics.Line(here + Vector3.Up * eyes, above, GameLayers.Ground, triggers: false)
                    || !Engine.Physics.Ray(above, -Vector3.Up, out var found, eyes, GameLayers.Ground, triggers: false) || found.Normal.Y < .9f
                    || found.Point.Y - floor.Position.Y < least || found.Point.Y - here.Y > most
                    || Engine.Physics.TouchesSphere(found.Point + Vector3.Up * .5f, .3f, GameLayers.Ground, triggers: false)
                    // stairs lead up to others as well
                    || !NavMesh.FindPath(here, found.Point, NavMesh.AllAreas, theWay) || found.Point.Y - theWay[theWay.Count - 1].Y < least) continue;

                yield return (found.Point, theWay[theWay.Count - 1]);
            }
    }

    /// <summary>Until she has gone over him, and not for long.</summary>
    bool Ducks()
    {
        const float soon = 4, gone = 9, lasts = 8.5f, presses = .5f;
        bool isDown = player.crouching, wants = Hunter.Prey != null && Hunter.Distance < (isDown ? gone : soon) && (!isDown || Time.Now < since + lasts);
        bool isPressed = wants != isDown && Time.Now > pressAgain;
        Hold(KeyCode.C, isPressed);
        if (isPressed) pressAgain = Time.Now + presses;
        if (isPressed && wants) since = Time.Now;
        if (wants) player.playerInput.overrideInputValues(0, 0, true);
        return wants;
    }

    bool StandsOnTheBeat()
    {
        const float stops = .36f;
        return Hunter.Get<Guise>().Shown.Get<Ticking>().Until < stops && IsBefore(Hunter.Temper.Sight) && Stands();
    }

    /// <summary>Stands still while it is shut, and steals away when it comes near.</summary>
    bool LetsItGrope()
    {
        const float far = 15, near = 4;
        if (!Hunter.Get<Guise>().Shown.Get<Folding>().IsShut || Hunter.Prey == null || Hunter.Distance > far) return false;

        // round a corner it hears him as well
        walks = Hunter.Distance < near || !IsBefore(far);
        return !walks && Stands();
    }

    bool LooksAtIt()
    {
        // not over his shoulder
        Hold(KeyCode.X, false);
        TurnTo(Hunter.Transform.Position - player.Transform.Position);
        return Stands();
    }

    /// <summary>While it whines.</summary>
    bool TurnsHisBack()
    {
        const float soon = .8f;
        if (Hunter.Get<Guise>().Shown.Get<Exposing>().Until > soon || !IsBefore(Hunter.Temper.Sight)) return false;

        Hold(KeyCode.X, false);
        TurnTo(player.Transform.Position - Hunter.Transform.Position);
        return Stands();
    }

    /// <summary>Neither over his shoulder nor from a corner, nor at one round which he hears him.</summary>
    void LookAway(Vector3 here)
    {
        const float heard = 16;
        Hold(KeyCode.X, false);
        if (IsBefore(Hunter.Temper.Sight)) watched = here * 2 - Hunter.Transform.Position;
        else if (Hunter.Distance < heard && watched is { } corner) watched = here * 2 - corner;
    }

    /// <summary>With his back to him, for as long as he isn't found.</summary>
    bool TurnsFromHim()
    {
        const float near = 2.5f;
        if (Hunter.Chases || Hunter.Distance < near || !IsBefore(Hunter.Temper.Nears)) return false;

        Hold(KeyCode.X, false);
        TurnTo(player.Transform.Position - Hunter.Transform.Position);
        return Stands();
    }

    void PutOutLamp()
    {
        if (Hunter.IsLit(player.SceneObject)) player.Get<playerComponentsManager>().mainPlayerCamera.SceneObject.GetBelow<Flashlight>().Toggle();
    }

    /// <summary>The number from which on he looks for a door, and metres to her and to that at which there is time.</summary>
    const int Late = 9;
    const float Far = 9, Within = 16;

    /// <summary>Behind the door of whatever stands near while she comes to twenty.</summary>
    void HideFromCount(Vector3 here)
    {
        int number = Hunter.State<Counts>().Number;
        bool hides = !player.isCharacterVisibleToAI();
        if (hides && number < Late) Use(place);
        if (!hides && number >= Late && Hunter.Distance > Far) GoInto(here, static _ => true);
    }

    /// <summary>Seconds for which he stays where he has hidden.</summary>
    const float Stays = 38;

    /// <summary>Where he has never been, and while it doesn't see him.</summary>
    void HideAnew(Vector3 here)
    {
        const float close = 5, forgets = .4f, follows = 1.5f, knows = 70;
        if (Hunter.Prey == null || !player.isCharacterVisibleToAI()) return;

        since = Time.Now;
        if (IsBefore(Hunter.Temper.Sight)) seenAt = Time.Now;
        // not one to which it would be first
        if (Hunter.Distance > close && Time.Now > seenAt + (Hunter.Chases ? follows : forgets)) GoInto(here,
            refuge => Vector3.Distance(refuge.Transform.Position, here) < Vector3.Distance(refuge.Transform.Position, Hunter.Transform.Position), knows);
    }

    bool IsNew(hideCharacterFixedPlaceSystem refuge) => !left.Contains(refuge.SceneObject);

    /// <summary>Before its eyes, too, if he is there well before it: it only looks in.</summary>
    void HideWhereHeNeverWas(Vector3 here)
    {
        const float ahead = 3, clear = 2.5f, keeps = 6;
        if (Hunter.Prey == null || !player.isCharacterVisibleToAI()) return;

        since = Time.Now;
        var there = Hunter.Transform.Position;
        float least = 60;
        hideCharacterFixedPlaceSystem best = null;
        foreach (var refuge in refuges.Where(IsNew))
        {
            var before = Before(refuge.Transform);
            if (!NavMesh.FindPath(here, before, NavMesh.AllAreas, theWay) || theWay.DistanceTo(there) < clear) continue;

            float far = theWay.Length, counts = refuge.SceneObject == place ? far - keeps : far;
            if (counts >= least || NavMesh.FindPath(there, before, NavMesh.AllAreas, theWay) && theWay.Length < far + ahead) continue;

            (best, least) = (refuge, counts);
        }
        if (best != null) GoInto(here, refuge => refuge == best, float.PositiveInfinity);
    }

    static Vector3 Before(Transform refuge) => (refuge.Position + refuge.Forward * .7f).WithY(refuge.Position.Y - Usable.High);

    /// <summary>With his hands off the door, until it is time to be elsewhere: best while it is far away.</summary>
    bool StaysHidden()
    {
        const float soon = 28, gone = 18, close = 10;
        if (player.isCharacterVisibleToAI()) return false;

        Hold(KeyCode.E, false);
        // the chain in there
        if (Hunter.Now is MovesIn) Use(place);
        if (Time.Now > since + soon && Hunter.Distance > (Time.Now > since + Stays ? close : gone)) Use(place);
        return Stands();
    }

    void GoInto(Vector3 here, Predicate<hideCharacterFixedPlaceSystem> isGood, float within = Within)
    {
        var nearest = Scenes.FindAll<hideCharacterFixedPlaceSystem>().FindAll(isGood)
            .MinBy(refuge => Vector3.Distance(refuge.Transform.Position, here))?.Transform;
        if (nearest is null) return;

        var before = Before(nearest);
        if (Vector3.Distance(before, here) > within) return;

        (goal, runs) = (before, true);
        place = nearest.SceneObject;
        if (Vector3.Distance(before, here) < 1) Use(place);
    }

    /// <summary>Once, and then he waits for what comes of it.</summary>
    void Use(SceneObject refuge)
    {
        const float takes = 2;
        if (Time.Now < pressAgain) return;

        pressAgain = Time.Now + takes;
        left.Add(refuge);
        player.Get<usingDevicesSystem>().useCurrentDevice(refuge);
    }
}
