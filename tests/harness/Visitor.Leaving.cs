namespace HollowHunt.Tests;

/// <summary>As a player who wants his hands back: out of pages first, then of what holds him, then of what he holds.</summary>
partial class Visitor
{
    /// <summary>What he is at, and what ends it; the first that holds comes first.</summary>
    static readonly (While At, string[] Ends)[] waysOut =
    [
        (While.TakingPictures, ["key F9; wait 1"]),
        (While.Rolling, ["key F7; wait 1.5", "key E; wait 2.5"]),
        (While.Teeth, ["key RightControl; wait 1.5"]),
        (While.InVehicle | While.AtControls | While.OnBoard | While.OnBack | While.Passenger | While.OwnSeat, ["key E; wait 3"]),
        (While.Hidden, ["key E; wait 2"]),
        (While.Puzzle, ["key Escape; wait 1.2"]),
        (While.MountedGun, ["key S 1.2; wait .5"]),
        (While.Climbing | While.Swimming, ["key C; wait 1", "key Space; wait 1", "key B; wait 1"]),
        (While.Flying, ["key F3; wait 1.5", "key B; wait 1.5"]),
        (While.ToPlace, ["key F10; wait 1"]),
        (While.Load | While.Floating, ["key Mouse1; wait 1"]),
        (While.Power, ["key Z; wait 1"]),
        (While.Fists, ["key Quote; wait 1"]),
        (While.Bow, ["key Period; wait 2"]),
        (While.Gun, ["key Tab; wait 2"]),
        // he had none
        (While.Blade | While.BladeAtHand, ["key Delete; wait 2.5", "key Tab; wait 1.5"]),
    ];

    void Leave()
    {
        for (int tried = 0; tried < Patience && IsThere && WayOut(tried) is { } steps; tried++) Play(steps);
        // what holds his eyes may let go of them once he is far away, and after a drive they glide back to him
        if (IsThere && hub.mainPlayerCamera is var view && view.isCameraTypeFree() && (view.lookingAtTarget || !LooksAbout() && !LooksAbout()))
            errors.Add("he can't look about when he has left both");
        // a fall or what he has thrown may only have killed him by now
        for (int tried = 0; tried < Patience && IsThere && Body.isDead; tried++) Play("wait 2");
        if (IsThere) Play($"at {home}; wait 1");
        if (IsThere && Body.crouching) Play("key C; wait .8");
        for (int i = 0; i < 3 && IsThere && SeesOtherwise; i++) Play(Cameras > usualCameras ? "key End; wait 1" : "key V; wait 1");
        Play("wait 1.5");
    }

    string WayOut(int tried)
    {
        var at = hub.Now;
        if (Time.Scale == 0 || Body.gamePaused) return Screen.Cursor == Cursor.Hidden ? "pad Start; wait .6" : "key Escape; wait .6";
        // whoever was beaten in a fight by turns is asked to go on
        if (Body.isDead) return (at & While.InTurns) != 0 ? "answer \"Go on\"; wait 2" : "wait 2";
        // he may be about to choose whom he strikes; and whoever stays there is fought again
        if ((at & While.InTurns) != 0)
            return Clickable.Find("Leave", out _) != null ? "key Escape; wait .6" : "answer \"Leave\"; wait .4; answer \"Run away\"; wait 1.5";
        // both have keys of their own to end them, and time is slow for a cut
        if ((at & While.ControllingAfar) != 0) return "key F8; wait 2.5";
        if ((at & While.Cut) != 0) return "key Semicolon; wait 1";
        // a talk goes on by the key that began it
        if (Body is { usingDevice: true, driving: false }) return tried % 4 < 3 ? "key E; wait 1.2" : "key Escape; wait 1.2";
        if (Body.playerMenuActive || Screen.Cursor == Cursor.Shown && !GoesByClicks) return "key Escape; wait .6";
        // a camera in his hands takes that key from him
        if (Time.Scale < 1 && (at & While.TakingPictures) == 0) return "key T; wait 1";
        // nobody hurts whoever has just got up again
        if (Body.ragdollCurrentlyActive || hub.mainHealth.invincible || Body.actionActive && tried < Patience / 2) return "wait 2";
        if (GoesByClicks) return "key F2; wait 1";
        if (IsFlat) return "key O; wait 1";

        foreach (var (what, ends) in waysOut)
            if ((at & what) != 0) return ends[tried % ends.Length];
        // whatever else carries him ends where he is put down, and whoever falls comes to the ground by himself
        return Body.IsHeld ? $"at {home}; wait 1" : Body.playerOnGround ? null : "wait 1";
    }

    bool GoesByClicks => Body.playerNavMeshEnabled;
}
