namespace HollowHunt;

/// <summary>Shooting at whoever comes, as somebody who aims well but needs a moment for it.</summary>
partial class Hands
{
    /// <summary>Metres within which he fights somebody, and seconds without anybody in sight after which it is over.</summary>
    const float Reaches = 9, Calm = .7f;

    /// <summary>How far off his mark may be on the screen: a share of the picture's height.</summary>
    const float MarkOff = .025f;

    /// <summary>Metres from his shoulders to where he holds the mark: it doesn't reach the edges of the picture.</summary>
    const float MarkAway = 3.4f, Shoulders = 1.35f;

    IEnumerable<float> Fight()
    {
        float calm = 0, since = 0;
        while (calm < Calm)
        {
            if (Player.isDead) throw now.Wrong($"he has fallen: {who.Tell()}");

            since += FrameTime;
            var foe = Nearest();
            if (since > Patience * 6) throw now.Wrong($"he can't get the better of \"{foe?.SceneObject.Name}\" at {foe?.Transform.Position}: {who.Tell()}");

            if (foe == null)
            {
                calm += FrameTime;
                yield return FrameTime;
                continue;
            }
            calm = 0;
            Devices.Press(KeyCode.Mouse1);
            // whoever held a gamepad lays it down first, or its stick stays tilted
            if (HoldsPad) yield return FrameTime;
            if (AimAt(foe.Transform.Position + Vector3.Up * 1.2f))
            {
                foreach (float seconds in Hold(KeyCode.Mouse0, Click))
                {
                    since += seconds;
                    yield return seconds;
                }
            }
            yield return FrameTime;
        }
        Devices.Release(KeyCode.Mouse1);
        Turn(default);
        yield return Tap;
    }

    playerController Nearest()
    {
        var eyes = Player.Transform.Position + Vector3.Up * 1.4f;
        return playerController.All.Where(who => who != Player && !who.isDead && who.SceneObject.Tag == Passers.Hunter && Distance(who) < Reaches
            && !Physics.Line(eyes, who.Transform.Position + Vector3.Up * 1.4f, out _, GameLayers.Ground, triggers: false)).MinBy(Distance);

        float Distance(playerController who) => Vector3.Distance(who.Transform.Position, Player.Transform.Position);
    }

    /// <summary>Moves the mark or his view there, and answers whether it is there.</summary>
    bool AimAt(Vector3 place)
    {
        if (StandingView == null)
        {
            var off = Off(place - Eye.Position, Eye.Forward);
            Turn(off);
            return off.Length() < Straight;
        }
        var rig = Player.Get<playerComponentsManager>().mainPlayerCamera;
        // the mark shows which way
        var shoulders = Player.Transform.Position + Vector3.Up * Shoulders;
        place = shoulders + (place - shoulders).ClampLength(MarkAway);
        var wanted = rig.mainCamera.WorldToScreen(place) - rig.screenPoint;
        Vector2 way = new Vector2(wanted.X, wanted.Y) / Screen.Height;
        Turn(way * 40);
        return way.Length() < MarkOff;
    }
}
