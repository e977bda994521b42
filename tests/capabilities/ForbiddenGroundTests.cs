/*
 * Takes a player through a place watched by turning guns, which he hacks, steers, evades, carries
 * or destroys. The constructor loads the scene and notes the guns once, so the list keeps a gun
 * even after it is destroyed, and a replacement has to be looked up anew. Most steps are short
 * scripts for Play, which put the player somewhere, turn him, press keys and wait. Hack works only
 * after such a script has opened the panel of the gun.
 */
namespace HollowHunt.Tests;

/// <summary>The place that sentry guns guard, as a player takes it.</summary>
public class ForbiddenGroundTests : SceneTest
{
    readonly SceneObject player;
    readonly List<SentryMood> guns;

    public ForbiddenGroundTests()
    {
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(ForbiddenGround.Recipe);
        Scenes.Load(0);
        Run(5);
        player = Scenes.Find<GuidedTour>().SceneObject;
        guns = Scenes.FindAll<SentryMood>();
    }

    SentryMood Nearest(Vector3 place) => guns.MinBy(gun => Vector3.Distance(gun.Transform.Position, place));

    void Hack(SentryMood gun)
    {
        var panel = gun.GetBelow<enemyHackPanel>().hackTerinalManager;
        // The panel must already be open, otherwise the arrow keys below would go nowhere.
        Assert.True(panel.checkHackState);
        // Goes through a copy, so the loop isn't disturbed should the panel change its order while
        // keys are pressed. Each number stands for one arrow: 2, 0 means up, then left.
        foreach (int way in panel.order.ToArray())
            Tap(way switch { 0 => KeyCode.LeftArrow, 1 => KeyCode.RightArrow, 2 => KeyCode.UpArrow, _ => KeyCode.DownArrow });
    }

    [Fact]
    public void What_is_hacked_offers_nothing_more_to_whoever_reached_it_from_its_other_side()
    {
        var gun = Nearest(new(-16.6f, 0, 7.4f));
        // Sets the heading by hand, so the result doesn't hang on where the gun had turned to by
        // then.
        gun.turret.rotatingBase.Rotation = Quaternion.Euler(0, 20, 0);
        Play("at -16.6 0 5.6 0\nwait .3\nkey E\nwait 1.2");
        Hack(gun);
        Run(4);
        // He still stands beside the gun, yet no button may be offered to him any more.
        Assert.Equal((true, false), (gun.IsFriend, player.Get<playerComponentsManager>().mainUsingDevicesSystem.iconButtonActive));
    }

    [Fact]
    public void A_hacked_gun_obeys_from_afar_and_lets_its_master_live()
    {
        var gun = Nearest(new(-16.6f, 0, 7.4f));
        // it happens to look elsewhere
        gun.turret.rotatingBase.Rotation = Quaternion.Euler(0, 110, 0);
        Play("key Quote\nwait .6\nat -17.45 0 7.7 110\nwait .3\nkey E\nwait 1.2");
        var view = player.Get<playerComponentsManager>().mainPlayerCamera;
        // Noted with the panel open, to show afterwards that hacking hasn't turned the player's
        // view by more than 3 degrees.
        float looked = view.playerCameraTransform.Angles.Y;
        Hack(gun);
        Run(4);
        Assert.True(gun.IsFriend && player.Get<playerController>().canMove);
        Assert.Equal(0, Maths.AngleBetween(looked, view.playerCameraTransform.Angles.Y), 3f);
        Assert.False(player.Get<playerComponentsManager>().mainUsingDevicesSystem.iconButtonActive);

        float life = player.Get<health>().healthAmount;
        Play("look -16.6 1.2 7.4\nwait .3\nkey F8\nwait 2");
        Assert.True(gun.turret.controlOverriden);
        // Here clipSize serves as a counter: a second of holding the button has to cost at least
        // three rounds, and none may go after the release.
        int rounds = gun.fires.weaponSettings.clipSize;
        Play("down Mouse0\nwait 1\nup Mouse0\nwait .1");
        Assert.InRange(gun.fires.weaponSettings.clipSize, 0, rounds - 3);
        rounds = gun.fires.weaponSettings.clipSize;
        Run(.5f);
        Assert.Equal(rounds, gun.fires.weaponSettings.clipSize);

        Play("key F8\nwait 2");
        // Control goes back to the player, and his life is what it was before he took over the
        // gun.
        Assert.Equal((false, true, life), (gun.turret.controlOverriden, player.Get<playerController>().canMove, player.Get<health>().healthAmount));
    }

    [Fact]
    public void Behind_the_last_wall_is_the_switch_that_puts_all_of_them_to_sleep()
    {
        Play("at -27.4 0 12 270\nwait .5\nkey E\nwait 1");
        // Guns that were friendly from the start are left out, as only the hostile ones have to
        // sleep.
        Assert.DoesNotContain(guns, gun => !gun.IsFriend && gun.turret.Enabled);
        // Standing among them for 8 s shows that they don't just look switched off.
        Play("at -14 0 7.5 90\nwait 8");
        Assert.Equal(100, player.Get<health>().healthAmount);
    }

    [Fact]
    public void Nobody_is_shot_at_on_the_avenue()
    {
        // At the 18 degrees a second that IsHidden reckons with, a full turn takes 20 s, so 22 s
        // cover a whole sweep.
        Play("at -3.6 0 12 0\nwait 22");
        Assert.Equal(100, player.Get<health>().healthAmount);
    }

    [Fact]
    public void Whoever_waits_for_the_right_moment_gets_to_the_switch_unseen()
    {
        Play("at -5 0 12 270");
        // from one shadow to the next
        (float X, float Z)[][] ways =
        [
            [(-6.1f, 15.2f), (-11.2f, 15.6f)], [(-11.6f, 12.8f), (-14.5f, 10.8f)], [(-14.5f, 12.9f), (-20, 12.9f)],
            [(-18.4f, 12.6f), (-18.6f, 10.4f), (-21.6f, 10.4f), (-27.4f, 12)]
        ];
        foreach (var way in ways)
        {
            // Begins where the player really stands, which may differ a little from the last point
            // of the way before.
            Vector3[] points = [player.Transform.Position, .. way.Select(place => new Vector3(place.X, 0, place.Z))];
            // Looks again and again until the whole way to the next shadow is free, for up to 80
            // s, and then runs at once, since the answer holds only for a start at that moment.
            RunUntil(() => IsHidden(points), 80);
            Devices.Press(KeyCode.LeftShift);
            foreach (var (x, z) in way) Play($"walk {x} {z}");
            Devices.Release(KeyCode.LeftShift);
        }
        Play("look -28.5 1.2 12\nwait .3\nkey E\nwait .5");
        Assert.DoesNotContain(guns, gun => !gun.IsFriend && gun.turret.Enabled);
        Assert.Equal(100, player.Get<health>().healthAmount);
    }

    /// <summary>Whether no gun will look there as somebody runs along a way.</summary>
    bool IsHidden(Vector3[] way)
    {
        // Metres and degrees a second, degrees to either side, and metres between two samples. One
        // step of .3 m takes .1 s, in which a gun turns 1.8 degrees.
        const float pace = 3, turns = 18, sees = 46, step = .3f;
        float seconds = 0;
        // The seconds run on from one stretch to the next, so a later stretch is judged by where
        // the guns will be by then.
        for (int i = 1; i < way.Length; i++)
            for (float gone = 0, length = Vector3.Distance(way[i - 1], way[i]); gone < length; gone += step, seconds += step / pace)
            {
                var place = Vector3.Lerp(way[i - 1], way[i], gone / length);
                if (guns.Exists(gun => !gun.IsFriend && WillSee(gun, place, seconds))) return false;
            }
        return true;

        static bool WillSee(SentryMood gun, Vector3 place, float seconds)
        {
            var to = place - gun.Transform.Position;
            // Foretells the heading: 6 m along the way are 2 s, so the gun will have turned 36
            // degrees further. The bearing is 0 along Z and 90 along X, which is why X comes
            // first.
            float heading = gun.turret.rotatingBase.Angles.Y + turns * seconds, bearing = MathF.Atan2(to.X, to.Z) * Maths.Degrees;
            // Seen means both within the angle and with no wall between, tested a metre above the
            // gun's and the runner's places.
            return MathF.Abs(Maths.AngleBetween(heading, bearing)) < sees
                && !Physics.Line(gun.Transform.Position + Vector3.Up, place + Vector3.Up, out _, GameLayers.Ground);
        }
    }

    [Fact]
    public void A_friendly_gun_is_carried_where_it_is_needed()
    {
        var gun = guns.Find(gun => gun.IsFriend).SceneObject;
        Play("at -5.4 0 10.3 180\nwait .4\nlook -5.4 1 8.8\nwait .3\nkey Mouse1\nwait .7");
        Assert.Equal(gun, player.Get<grabObjects>().objectHeld);
        Play("look -7 1 14\nwalk -5.6 13.6\nkey Mouse1\nwait 2");
        Assert.Null(player.Get<grabObjects>().objectHeld);
        // It was picked up near Z 8.8, so this range shows that it was really carried along; the
        // next two checks, that it stands on the ground and upright.
        Assert.InRange(gun.Transform.Position.Z, 12.5f, 16);
        Assert.Equal(0, gun.Transform.Position.Y, .05f);
        Assert.Equal(0, Vector3.Angle(gun.Transform.Up, Vector3.Up), 1f);
    }

    [Fact]
    public void Whoever_is_quick_shoots_a_gun_to_pieces_and_another_comes()
    {
        var gun = Nearest(new(-16.6f, 0, 7.4f));
        guns.ForEach(one => one.SwitchOffOrOn());
        Play("at -11.5 0 7.6 270\nkey Tab\nwait 1.2\nlook -16.6 1.05 7.4\ndown Mouse1\nwait .7");
        // Ends with the shot that kills the gun, and after fifteen at the latest.
        for (int i = 0; i < 15 && !gun.turret.dead; i++) Play("key Mouse0\nwait .3");
        Assert.True(gun.turret.dead, $"{gun.Get<health>().healthAmount}");
        Run(13);
        Assert.True(gun.IsDestroyed);
        // Asks the scene and not the list, which still holds the destroyed gun: with its
        // replacement there are three again.
        Assert.Equal(3, Scenes.FindAll<SentryMood>().Count);
    }
}
