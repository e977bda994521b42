/*
 * Finds the character who is played, tells his situation in one line of text, and moves him
 * elsewhere. Follow runs before each frame: it looks for a player while there is none and notes
 * where he stands. Tell hands him to Describe, which gets his speed from those notes and gathers
 * the rest from his components and from whoever is after him. Put shifts him or his vehicle and
 * starts the notes anew. Whenever Player is set the queue holds at least one place, and Describe
 * relies on that when it peeks.
 */
using System.Globalization;

namespace HollowHunt;

/// <summary>Where the player is and what he is doing, in one line; and how he gets elsewhere at once.</summary>
sealed class Whereabouts
{
    /// <summary>The frames over which his speed is measured: a body that runs against a wall has a speed of its own.</summary>
    const int Lately = 6;

    /// <summary>
    /// Oldest first. Follow drops one place before adding another once there are more than Lately,
    /// so the queue levels off at 7 places with 6 steps between them.
    /// </summary>
    readonly Queue<Vector3> places = new();

    public playerController Player { get; private set; }

    /// <summary>Before each frame.</summary>
    public void Follow()
    {
        if (Player == null)
        {
            // Searched again each frame until somebody is played. The old places go, because a
            // distance from where another player stood would be told as speed.
            Player = Scenes.FindAll<playerController>().Find(static who => who.IsPlayed);
            places.Clear();
        }
        if (Player == null) return;

        if (places.Count > Lately) places.Dequeue();
        places.Enqueue(Player.Transform.Position);
    }

    public string Tell()
    {
        List<string> parts = [];
        if (Player != null) Describe(Player, parts);
        else parts.Add($"nobody to play in \"{Scenes.Current.Name}\"");
        // Controls are told with or without a player, so a screen that comes before the game can
        // be worked too.
        parts.AddRange(
            Clickable.All.Select(control => string.Create(CultureInfo.InvariantCulture, $"click \"{control.Text}\" {control.At.X:0} {control.At.Y:0}")));
        return string.Join(' ', parts);
    }

    void Describe(playerController who, List<string> parts)
    {
        var hub = who.Get<playerComponentsManager>();
        var at = who.Transform.Position;
        // The straight way from the oldest place to here, shared among the steps: with 7 places,
        // .6 m and frames of .02 s it is .6 / 6 / .02 = 5 metres a second. A single place, as
        // after Put, would make the count of steps 0, so the divisor is kept at 1.
        float speed = Vector3.Distance(places.Peek(), at) / Math.Max(places.Count - 1, 1) / Hands.FrameTime;
        Add($"place {Clean(at.X)} {Clean(at.Y)} {Clean(at.Z)} speed {speed:0.00}");
        if (hub?.mainHealth is { } health) Add($"health {health.healthAmount:0.##}");
        parts.Add($"state \"{StateOf(who, hub, speed)}\"");
        if (InHands(hub) is { Length: > 0 } held) parts.Add($"hands \"{held}\"");
        if (Surroundings(who, hub) is { Length: > 0 } inside) parts.Add($"in \"{inside}\"");

        // what hinders him
        if (who.gamePaused || Time.Scale == 0) parts.Add("paused");
        // If no entry of the list is open, the name is null and the line says menu "".
        if (hub?.mainPauseManager is { playerMenuActive: true } menus)
            parts.Add($"menu \"{menus.ingameMenuInfoList.Find(static menu => menu.menuOpened)?.Name}\"");
        if (!who.canMove && !who.driving && !who.isDead) parts.Add("can't move");
        if (who.Claims.ToString() is { Length: > 0 } claims) parts.Add($"held by \"{claims}\"");
        // A destroyed device may still be referred to, hence the test before its texts are read.
        if (!who.driving && !who.usingDevice && hub?.mainUsingDevicesSystem is { objectToUse: { IsDestroyed: false } } near)
            parts.Add($"may \"{near.currentDeviceActionText} {near.currenDeviceActionName}\"");
        foreach (var hunter in Scenes.FindAll<Mind>().Where(static mind => mind is { isHunter: true, Now: not null }).OrderBy(static mind => mind.Distance))
            Add($"hunter \"{hunter.creature.Name}\" {hunter.Now} {hunter.Distance:0}");

        foreach (var fighter in Scenes.FindAll<FightMind>().Where(mind => mind.IsAfter(who.SceneObject)))
            Add($"fighter \"{fighter.Name}\" {fighter.Now} {Vector3.Distance(fighter.Transform.Position, at):0}");
        foreach (var gun in Scenes.FindAll<manageAITarget>().Where(gun => gun.onSpotted && gun.enemyToShoot == who.SceneObject))
            Add($"gun \"{gun.Name}\" shoots {Vector3.Distance(gun.Transform.Position, at):0}");

        // Numbers get a point as decimal mark whatever the language of the system, so the line
        // reads the same everywhere.
        void Add(FormattableString part) => parts.Add(part.ToString(CultureInfo.InvariantCulture));
        // no line tells "-0.00"
        static string Clean(float metres) => (MathF.Round(metres, 2) + 0f).ToString("0.00", CultureInfo.InvariantCulture);
    }

    static string StateOf(playerController who, playerComponentsManager hub, float speed)
    {
        if (who.isDead) return "Dead";
        // An action under way goes before the animator's state, but only if it has a name.
        if (hub?.mainPlayerActionSystem is { actionActive: true, currentActionName.Length: > 0 } action) return action.currentActionName;

        return who.animator?.CurrentState().Name switch
        {
            "Grounded" or "Strafing" or null => speed < .1f ? "Stand" : who.running ? "Run" : "Walk",
            { } other => other,
        };
    }

    /// <summary>
    /// The first that applies wins: a weapon in use, then a carried thing, then raised fists or
    /// powers. Null, or an empty weapon name, leaves "hands" out of the line.
    /// </summary>
    static string InHands(playerComponentsManager hub)
    {
        if (hub?.mainPlayerWeaponsManager is { } guns && guns.isUsingWeapons()) return guns.currentWeaponName;
        if (hub?.mainGrabObjects is { currentPhysicalObjectGrabbed: { } carried })
            return carried.Get<grabPhysicalObjectSystem>()?.getObjectName() ?? carried.Name;

        return (hub?.Now & (While.Fists | While.Power)) is { } raised and not 0 ? raised.ToString() : null;
    }

    static string Surroundings(playerController who, playerComponentsManager hub) =>
        who.driving ? who.currentVehicleName is { Length: > 0 } name ? name : who.currentVehicle?.Name
            : who.usingDevice ? hub?.mainUsingDevicesSystem?.objectToUse?.Name : null;

    /// <summary>Moves the player, with whatever he drives.</summary>
    /// <param name="yaw">Where he looks then; null for the same way as before.</param>
    public void Put(Vector3 place, float? yaw)
    {
        // Needs a player, so Follow must have found one before.
        var who = Player;
        var moved = who.driving ? who.currentVehicle.Transform : who.Transform;
        // he may have stood on a wall
        if (!who.isUsingRegularGravity()) who.Get<gravitySystem>()?.stopGravityPower();
        var turn = yaw is { } degrees ? Quaternion.Euler(0, degrees, 0) : moved.Rotation;
        if (moved.SceneObject.Get<Body>() is { } body) (body.Velocity, body.AngularVelocity) = (default, default);
        moved.SetPose(place, turn);
        // Without this the leap would count as speed: 12 m over 6 steps of .02 s would be told as
        // 100 metres a second. The player's own place is noted even if a vehicle was moved, since
        // Describe measures from him.
        places.Clear();
        places.Enqueue(who.Transform.Position);
        // What follows concerns only somebody on foot; for a driver, his own velocity and camera
        // are left as they are.
        if (moved != who.Transform) return;

        who.setPlayerVelocityToZero();
        who.setLastTimeFalling();
        if (who.playerCameraGameObject is not { } rig) return;

        rig.Transform.SetPose(place, turn);
        rig.Get<playerCamera>()?.setLookAngleValue(default);
    }
}
