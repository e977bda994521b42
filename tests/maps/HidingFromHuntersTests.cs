namespace HollowHunt.Tests;

/// <summary>Real hunters and somebody in a locker.</summary>
public class HidingFromHuntersTests : SceneTest
{
    List<playerController> hunters;
    playerController player;

    electronicDevice Begin()
    {
        hunters = HuntOnMapsTests.Enter("After the Bell");
        player = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        Scenes.Find<StartOfHunt>().Begin();
        Run(1);
        Scenes.Find<factionSystemCustom>().DelayTargetPlayer(0);
        var lockers = Scenes.FindAll<hideCharacterFixedPlaceSystem>().FindAll(l => hunters.TrueForAll(h => Vector3.Distance(h.Transform.Position, l.Transform.Position) > 16));
        var locker = lockers.MinBy(l => Vector3.Distance(l.Transform.Position, player.Transform.Position)).Get<electronicDevice>();
        player.Transform.Position = (locker.Transform.Position + locker.Transform.Forward * .7f).WithY(locker.Transform.Position.Y - Usable.High);
        return locker;
    }

    void Use(electronicDevice thing) => player.Get<usingDevicesSystem>().useCurrentDevice(thing.SceneObject);

    [Fact]
    public void Hunters_who_did_not_see_it_walk_past()
    {
        var locker = Begin();
        Run(.5f);
        Use(locker);
        var passed = new HashSet<playerController>();
        for (int i = 0; i < 75; i++)
        {
            Run(1);
            foreach (var hunter in hunters)
                if (Vector3.Distance(hunter.Transform.Position, player.Transform.Position) < 14) passed.Add(hunter);
        }
        Assert.False(player.isPlayerDead());
        Assert.True(passed.Count > 0, "nobody came to look");
        Assert.True(locker.usingDevice);
        Use(locker);
        RunUntil(player.isPlayerDead, 90);
    }

    [Fact]
    public void A_hunter_who_sees_somebody_hide_drags_him_out()
    {
        var locker = Begin();
        var hunter = hunters[0];
        hunter.Transform.Position = player.Transform.Position + locker.Transform.Forward * 1.2f + locker.Transform.Right * 4;
        RunUntil(() => hunter.Get<findObjectivesSystem>().isOnSpotted(), 5);
        Use(locker);
        Assert.False(player.isCharacterVisibleToAI());
        RunUntil(player.isPlayerDead, 12);
    }
}
