using HollowHunt.Tests;

namespace HollowHunt.Bench;

/// <summary>Runs with good sense, and besides does what the card says of the one who hunts him.</summary>
sealed class Obedient : Fugitive
{
    /// <summary>Metres to a hunter within which he does so.</summary>
    const float Near = 8;

    /// <summary>Seconds after which he trusts his eyes.</summary>
    const float Doubts = .5f;

    readonly NavPath theWay = new();
    Vector3? perch;
    List<doorSystem> doors;
    SceneObject place;
    float since, pressAgain;

    Mind Hunter => SpawnManager.Instance.monstersSpawned[0].Get<Mind>();

    protected override void Think(Vector3 here)
    {
        base.Think(here);
        if (Hunter.creature.Name == "The Census") HideFromCount(here);
        if (Hunter.creature.Name == "Mothering") PutOutLamp();
    }

    protected override void OnStart()
    {
        base.OnStart();
        doors = Scenes.FindAll<doorSystem>();
        // rests only where no wall is near
        if (Hunter.creature.Name == "The Damp") places = [.. places.OrderByDescending(Room).Take(places.Count / 2)];

        static float Room(Transform place) => NavMesh.NearestEdge(place.Position, NavMesh.AllAreas, out var edge) ? edge.Distance : 0;
    }

    protected override void OnFrame()
    {
        if (Hunter.creature.Name == "Hither and Yon") ShutDoor();
        if (!Obeys()) base.OnFrame();
    }

    protected override float Safety(Vector3 place, Vector3 here)
    {
        float safety = base.Safety(place, here);
        bool isMeant = Hunter.creature.Name is "Inchmeal" or "Hither and Yon";
        if (!isMeant || float.IsInfinity(safety) || !NavMesh.FindPath(here, place, NavMesh.AllAreas, theWay)) return safety;

        return Hunter.creature.Name == "Inchmeal" ? safety - InSight() : safety + DoorsOnTheWay() * 12;
    }

    /// <summary>Metres of his way: rather behind something than far away.</summary>
    float InSight()
    {
        float seen = 0;
        for (int i = 1; i < theWay.Count; i++)
        {
            var corner = theWay[i];
            if (!Engine.Physics.Line(Hunter.Transform.Position + Vector3.Up * 1.5f, corner + Vector3.Up * 1.5f, GameLayers.Ground, triggers: false))
                seen += Vector3.Distance(theWay[i - 1], corner);
        }
        return seen;
    }

    /// <summary>Those that he can shut behind him.</summary>
    int DoorsOnTheWay()
    {
        const float within = .9f;
        int passed = 0;
        foreach (var door in doors)
        {
            var at = door.Transform.Position - Vector3.Up * Usable.High;
            for (int i = 1; i < theWay.Count; i++)
            {
                var (from, way) = (theWay[i - 1], theWay[i] - theWay[i - 1]);
                float share = Math.Clamp(Vector3.Dot(at - from, way) / MathF.Max(way.LengthSquared(), .01f), 0, 1);
                if (Vector3.Distance(from + way * share, at) > within) continue;

                passed++;
                break;
            }
        }
        return passed;
    }

    /// <returns>Whether he does nothing else meanwhile.</returns>
    bool Obeys() => Hunter.creature.Name switch
    {
        "Tuft" => StepsUp(),
        "The Downbeat" => StandsOnTheBeat(),
        "Wash Day" => Ducks(),
        _ => false,
    };

    /// <summary>On to whatever is as high as a knee, for as long as that helps.</summary>
    bool StepsUp()
    {
        var (here, there) = (player.Transform.Position, Hunter.Transform.Position);
        if (perch is { } top)
        {
            bool stays = Vector3.Distance(here, there) < Near + 3 && (Hunter.IsBlind || Time.Now < since + Doubts);
            // he has climbed, and has no way on him any more
            if (Time.Now < since + Doubts) player.Transform.Position = top;
            if (stays) player.playerInput.overrideInputValues(0, 0, true);
            else perch = null;
            return stays;
        }
        if (Vector3.Distance(here, there) > Near || Hunter.IsBlind || Hunter.Prey == null) return false;

        for (int way = 0; way < 16; way++)
            for (float far = .6f; far < 1.9f; far += .4f)
            {
                var above = here + Quaternion.About(Vector3.Up, way * 22.5f) * new Vector3(0, 1.6f, far);
                if (Engine.Physics.Line(here + Vector3.Up * 1.6f, above, GameLayers.Ground, triggers: false)
                    || !Engine.Physics.Ray(above, -Vector3.Up, out var found, 1.2f, GameLayers.Ground, triggers: false) || found.Normal.Y < .9f
                    || found.Point.Y - here.Y is < .46f or > 1.1f || Engine.Physics.TouchesSphere(found.Point + Vector3.Up * .5f, .3f, GameLayers.Ground,
                        triggers: false)) continue;

                // stairs lead up to others as well
                if (NavMesh.FindPath(here, found.Point, NavMesh.AllAreas, theWay) && found.Point.Y - theWay[theWay.Count - 1].Y < .46f) continue;

                player.Transform.Position = found.Point + Vector3.Up * .02f;
                Hold(KeyCode.LeftShift, false);
                (perch, since) = (found.Point, Time.Now);
                return true;
            }
        return false;
    }

    /// <summary>Behind him, as one does who looks back for that.</summary>
    void ShutDoor()
    {
        var here = player.Transform.Position;
        if (Hunter.Distance < 3 || way.Count < 2) return;

        var door = doors.Find(door => door.isDoorOpened() && !door.moving && door.charactersInside
            && Vector3.Dot((way[1] - here).WithY(0).Normalized, (here - door.Transform.Position).WithY(0)) > .5f);
        if (door != null) player.Get<usingDevicesSystem>().useCurrentDevice(door.SceneObject);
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
        Vector3 eyes = new(0, 1.5f, 0);
        if (Hunter.Distance > Hunter.Temper.Sight || Hunter.Get<Guise>().Shown.Get<Ticking>().Until > stops
            || Engine.Physics.Line(Hunter.Transform.Position + eyes, player.Transform.Position + eyes, GameLayers.Opaque, triggers: false)) return false;

        Hold(KeyCode.LeftShift, false);
        player.playerInput.overrideInputValues(0, 0, true);
        return true;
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
        if (hides && number < Late) player.Get<usingDevicesSystem>().useCurrentDevice(place);
        if (hides || number < Late || Hunter.Distance < Far) return;

        var nearest = Scenes.FindAll<hideCharacterFixedPlaceSystem>().MinBy(refuge => Vector3.Distance(refuge.Transform.Position, here)).Transform;
        var before = (nearest.Position + nearest.Forward * .7f).WithY(nearest.Position.Y - Usable.High);
        if (Vector3.Distance(before, here) > Within) return;

        (goal, runs) = (before, true);
        place = nearest.SceneObject;
        if (Vector3.Distance(before, here) < 1) player.Get<usingDevicesSystem>().useCurrentDevice(place);
    }
}
