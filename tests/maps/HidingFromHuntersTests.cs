/*
 * Sets the real hunters on a player who uses a locker. Begin starts the hunt and stands him before
 * a locker, and Use is what gets him in and, called again, out. The tests then follow three
 * endings: he is found when a hunter looks in, he has left before the search and lives, or he was
 * seen going in and is dragged out.
 */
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
        // Takes the locker nearest to the player among those more than 16 m from every hunter, so
        // that there is time to get in. The map must have one.
        var lockers = Scenes.FindAll<hideCharacterFixedPlaceSystem>()
            .FindAll(l => hunters.TrueForAll(h => Vector3.Distance(h.Transform.Position, l.Transform.Position) > 16));
        var locker = lockers.MinBy(l => Vector3.Distance(l.Transform.Position, player.Transform.Position)).Get<electronicDevice>();
        // The locker's own position lies above the floor by the usable height, which is taken off
        // again to put his feet on the ground.
        player.Transform.Position = (locker.Transform.Position + locker.Transform.Forward * .7f).WithY(locker.Transform.Position.Y - Usable.High);
        return locker;
    }

    void Use(electronicDevice thing) => player.Get<usingDevicesSystem>().useCurrentDevice(thing.SceneObject);

    [Fact]
    public void Hiding_buys_time_until_somebody_looks_into_the_place()
    {
        var locker = Begin();
        Run(.5f);
        Use(locker);
        Run(10);
        Assert.False(player.isPlayerDead());
        Assert.True(locker.usingDevice);

        var slits = locker.Get<Hidden>().view.Transform;
        float misses = float.PositiveInfinity;
        RunUntil(() =>
        {
            // Measured as long as he is inside, because the moment of looking in is over when he
            // dies. The smallest distance of any hunter's face is kept.
            if (locker.usingDevice) misses = MathF.Min(misses, hunters.Min(h => Vector3.Distance(slits.ToLocalPoint(FaceOf(h)), Before(h))));
            return player.isPlayerDead();
        }, 140);
        Assert.True(misses < .1f, $"no face came before the slits, the nearest was {misses:0.00} m off");
    }

    /// <summary>
    /// Where the face should be, in the space of the locker's view; that is why the face is turned
    /// into local coordinates before the two are compared.
    /// </summary>
    static Vector3 Before(playerController hunter) => new Vector3(0, .17f, 1) * hunter.Get<Mind>().creature.LooksFrom;

    /// <summary>With which it looks in.</summary>
    static Vector3 FaceOf(playerController hunter)
    {
        var face = hunter.Get<Mind>().creature.LooksWith;
        return hunter.Get<Animator>().GetBone(face.Bone).ToWorldPoint(face.Middle);
    }

    [Fact]
    public void Whoever_slips_away_before_they_come_is_not_found_in_the_old_place()
    {
        var locker = Begin();
        Run(.5f);
        Use(locker);
        // whoever stands before it now opens a locker that is empty
        RunUntil(() => locker.Get<Hidden>().SearchedAt > 0, 140);
        Use(locker);
        // The patrol point whose nearest hunter is farthest away, so that his survival speaks of
        // the old place and not of a meeting at the new one.
        player.Transform.Position =
            SpawnManager.Instance.patrol.patrolList[0].wayPoints.MaxBy(p => hunters.Min(h => Vector3.Distance(h.Transform.Position, p.Position))).Position;
        Run(5);
        Assert.False(player.isPlayerDead());
    }

    [Fact]
    public void A_hunter_who_sees_somebody_hide_drags_him_out()
    {
        var locker = Begin();
        var hunter = hunters[0];
        // To the side of the locker and a little before it, with a view of him as he goes in.
        hunter.Transform.Position = player.Transform.Position + locker.Transform.Forward * 1.2f + locker.Transform.Right * 4;
        // he minds only who doesn't look at him
        var away = Quaternion.Look((player.Transform.Position - hunter.Transform.Position).WithY(0));
        // Body and camera both turn, so that his back is towards the hunter.
        player.playerCameraGameObject.Transform.Rotation = player.Transform.Rotation = away;
        RunUntil(() => hunter.Get<findObjectivesSystem>().isOnSpotted(), 5);
        Use(locker);
        // Once inside he can't be seen, so being dragged out has to come from what the hunter saw
        // before.
        Assert.False(player.isCharacterVisibleToAI());
        RunUntil(() => !locker.usingDevice, 12);
        // they only stare while a hunt is young
        RunUntil(player.isPlayerDead, 40);
    }
}
