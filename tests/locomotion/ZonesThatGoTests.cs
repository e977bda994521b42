/*
 * Puts a survivor into zones that change what he can do, makes each zone or himself go in several
 * manners, and checks that the effect ends with it. An entry of zones holds a maker, a way to
 * switch the zone off and a test of whether he is free, and the theory tries every manner on a new
 * zone in one scene. Water has a test of its own, since it is part of the yard and can come back.
 */
namespace HollowHunt.Tests;

/// <summary>Whoever is within a zone that is switched off, put away or destroyed is as free as if he had left it.</summary>
public class ZonesThatGoTests : SceneTest
{
    static readonly Dictionary<string, (Func<WayVolume> Zone, Action<WayVolume> Off, Func<playerComponentsManager, bool> IsFree)> zones = new()
    {
        ["ledges that can't be caught"] = (() => new ledgeZoneSystem { avoidPlayerGrabLedge = true },
            zone => ((ledgeZoneSystem)zone).ledgeZoneActive = false, who => !who.mainClimbLedgeSystem.avoidPlayerGrabLedge),
        ["a ladder"] = (() => new ladderSystem(), zone => ((ladderSystem)zone).ladderActive = false, who => !who.mainPlayerLadderSystem.ladderLocated),
        ["a chimney"] = (() => new wallSlideJumpZoneSystem(), zone => ((wallSlideJumpZoneSystem)zone).slideZoneActive = false,
            who => who.mainPlayerController is { currentExternalControllerBehavior: null, fallDamageCheckPaused: false }),
        ["walls that can't be run along"] = (() => new wallRunningZoneSystem { wallRunningEnabled = false },
            zone => ((wallRunningZoneSystem)zone).wallRunningZoneActive = false,
            who => ((wallRunningSystem)who.wallRunningExternalControllerBehavior).wallRunningEnabled),
    };

    public static TheoryData<string> Names => [.. zones.Keys];

    [Theory, MemberData(nameof(Names))]
    public void A_zone_that_goes_takes_its_effect_along(string name)
    {
        var who = Begin(new Ledges(), new Ladders(), new Chimneys(), new WallRunning());
        var (make, off, isFree) = zones[name];
        // Three manners act on the zone and two on him. Messages give the index from 0, so "2"
        // means that the zone was destroyed.
        var goes = new Action<WayVolume>[]
        {
            off, zone => zone.SceneObject.Active = false, zone => zone.SceneObject.Destroy(), _ => Play("at 6 0 -6 0"),
            // nobody tells the zone
            _ => { who.SceneObject.Active = false; who.Transform.Position = new(6, 0, -6); who.SceneObject.Active = true; },
        };
        for (int i = 0; i < goes.Length; i++)
        {
            Play("at 0 0 -6 0\n wait .3");
            var zone = make();
            // The box reaches from -1 to 1 in X: he stands inside at 0, and 6 is well outside.
            Add(new SceneObject("Zone") { Position = new(0, 1, -6), Parts = [new BoxCollider { Size = new(2), IsTrigger = true }, zone] });
            Run(.2f);
            // Otherwise a zone that never had any effect would pass for one that took it along.
            Assert.False(isFree(who), $"{i}: the zone does nothing");
            goes[i](zone);
            Run(.2f);
            Assert.True(isFree(who), $"{i}: is bound by what is gone");
            // Once destroyed the zone may have no object left, hence the question mark. The other
            // manners leave one that would bind him in the next round.
            zone.SceneObject?.Destroy();
        }
    }

    [Theory, InlineData("off"), InlineData("inactive"), InlineData("destroyed")]
    public void Nobody_swims_where_the_water_is_gone(string how)
    {
        var who = Begin(new Swimming()).mainPlayerController;
        Play("at -53 -2 21 0\n wait 2");
        Assert.True(who.IsHeld, "doesn't swim");

        // Read while he swims, as the list then holds the water that he is in.
        var water = who.Get<swimSystem>().swimTriggerList[0].SceneObject;
        if (how == "off") water.Get<swimTriggerSystem>().swimZoneActive = false;
        else if (how == "inactive") water.Active = false;
        else water.Destroy();
        Run(2);
        Assert.True(who.playerOnGround, "swims in the air");
        if (how == "destroyed") return;

        // Both switches are set, whichever was off. He hasn't left the bottom of the lake, so the
        // water has to take him up without his entering it anew.
        water.Active = true;
        water.Get<swimTriggerSystem>().swimZoneActive = true;
        Run(.5f);
        Assert.True(who.IsHeld, "stands on the ground of the lake that is back");
    }

    playerComponentsManager Begin(params Exhibit[] ways)
    {
        foreach (var thing in Yard.Build([new Playground([.. ways.OfType<WayAbout>()]), .. ways])) Add(thing);
        Run(1);
        return Qorvel_Utils.findMainPlayerOnScene().Get<playerComponentsManager>();
    }
}
