/*
 * Plays the first hours of the game in one long scripted run and checks along the way which
 * errands are finished, what he carries and what he has learnt. Play sends the keys and clicks,
 * Arrive waits for the next scene, Listen clears away talk and tutorials, and Die kills him and
 * checks where he gets up. Each stretch starts from the place, goods and errands that the one
 * before has left, so a step can't be moved or dropped alone. In the scripts "at" puts him at x,
 * y, z facing an angle, "walk" takes x and z, and "look" takes a point.
 */
namespace HollowHunt.Tests;

/// <summary>What somebody does who has just installed the game, from the title to his second evening.</summary>
public class HalfHourTests : SceneTest
{
    /// <summary>Metres up to the scaffold.</summary>
    const float High = 3;

    /// <summary>
    /// Looked up at each use, because the run passes through several scenes and a load, and a kept
    /// reference would belong to a scene that is gone.
    /// </summary>
    static SceneObject Player => Qorvel_Utils.findMainPlayerOnScene();
    static playerComponentsManager Hub => Player.Get<playerComponentsManager>();
    /// <summary>
    /// The query is lazy and reads IsKnown only when it is enumerated, so whoever wants the state
    /// of a moment has to copy it.
    /// </summary>
    static IEnumerable<Capability> Known => Player.GetAll<Learnable>().Where(one => one.IsKnown).Select(one => one.what);

    /// <summary>Beside the ten that the first screen of a hunt names.</summary>
    static int KeysLearnt => Known.SelectMany(one => one.Keys).Select(action => action.Key).Where(key => key != KeyCode.None).Distinct().Count();

    /// <summary>
    /// An errand that isn't in the log at all counts as not done, just like one that is still open.
    /// </summary>
    static bool IsDone(string errand) => Hub.mainObjectiveLogSystem.objectiveSlotInfoList.Exists(one => one.objectiveName == errand && one.missionComplete);
    /// <summary>
    /// A negative amount counts as none, so that amounts can be compared and added to.
    /// </summary>
    static int Has(string thing) => Math.Max(0, Player.Get<inventoryManager>().getInventoryObjectAmountByName(thing));

    /// <summary>The next scene is made beside the game, in real time.</summary>
    static void Arrive(string scene)
    {
        RunUntil(() =>
        {
            // Loading takes real time while the limit of 300 counts game time. Without the pause
            // the frames could use up that limit before the scene is ready.
            if (Scenes.Current.Name == GameScenes.LoadingScreen) Thread.Sleep(1);
            return Scenes.Current.Name == scene;
        }, 300);
        Run(1.5f);
    }

    /// <summary>E leads through all that is said and explained.</summary>
    static void Listen()
    {
        // E is pressed before the first check, because the same key also starts a talk that isn't
        // open yet. Forty presses are the limit.
        for (int i = 0; i < 40; i++)
        {
            Play("key E\nwait .7");
            if (!Hub.mainDialogSystem.dialogActive && !Hub.mainPlayerTutorialSystem.tutorialOpened) break;
        }
        // A tutorial may open a little after the last words, so it waits once more and then closes
        // what has come up.
        Run(1.5f);
        while (Hub.mainPlayerTutorialSystem.tutorialOpened) Play("key E\nwait .7");
    }

    /// <summary>He gets up beside the last lamp that he has been at.</summary>
    static void Die(Vector3 lamp)
    {
        Player.Get<health>().killCharacter();
        RunUntil(() => !Player.Get<playerController>().isPlayerDead(), 12);
        Run(1);
        // The distance counts height too: whoever got up on the ground below a lamp at High would
        // be 3 away and fail.
        Assert.InRange(Vector3.Distance(Player.Transform.Position, lamp), 0, 2);
    }

    [Fact]
    public void A_newcomer_has_learnt_most_ways_about_and_has_all_of_it_after_three_deaths_a_load_and_a_night_out()
    {
        // The consent, the settings file and the list of scenes are all in place before scene 0
        // loads, so that the start can find them.
        ConsentDesk.Answer = ConsentAnswer.Given;
        Files.WriteText(RemoteSettings.File, """{ "hien_qc": false }""");
        Scenes.BuildList.AddRange(SceneList.Played);
        Scenes.Load(0);
        RunUntil(() => MainMenu.Instance?.mainMenuState == MainMenuState.MainLogo, 300);
        Run(1.5f);
        // two presses, and somebody calls
        Play("key Escape\nwait .5\nkey Return");
        Arrive(VillageByDay.Name);
        Assert.Equal(0, KeysLearnt);

        // he runs past Mara, who speaks to him; he doesn't listen, and walks on until he thinks better of it
        Play("wait 1\nkey W 2.4\nwait 1.2");
        // Being spoken to also holds him as if he used a device. Both have to be true here, and
        // both false once Backspace has let him go.
        Assert.True(Hub.mainDialogSystem.dialogActive && Player.Get<playerController>().usingDevice);
        Play("key Backspace 1.2\nwait 1\nkey W .3\nwait .5");
        Assert.False(Hub.mainDialogSystem.dialogActive || Player.Get<playerController>().usingDevice);
        Play("walk 0 -19.3\nlook -2.9 1.6 -21.4\nwait .5");
        Listen();
        Play("walk 0 -12\nwalk -2.4 -7.2\nlook -4 1.5 -6\nwait .5");
        Listen();
        Assert.True(IsDone("Over the bridge"));
        // After lighting the lamp he is put some 27 metres away, so getting up beside it can't be
        // mistaken for getting up where he fell.
        Play("walk .4 -8.6\nlook 1.3 2 -10\nwait .5\nkey E\nwait 2\nat 20 0 -30 0");
        Die(new(1.3f, 0, -10.6f));

        // round the houses to the scaffold: up, over the beam, down
        Play("""
            at 27.8 0 -14.7 270
            wait .3
            key W 2.8
            wait .5
            key E
            wait 2
            walk 25.8 -13.65
            look 34 4.5 -13.65
            key W 5.7
            wait .5
            key E
            wait 2
            """);
        Assert.True(IsDone("Three lamps"));
        Die(new(33.4f, High, -13.6f));

        Play("at -2.4 0 -7.2 0\nlook -4 1.5 -6\nwait .5");
        Listen();
        Play("""
            walk 2 -5
            walk 4.7 -7.3
            look 4.5 1.2 -9
            wait .5
            key E
            wait 1.5
            click "Medicine"
            wait .3
            click "Spirit"
            wait .3
            click "Buy"
            wait .5
            key Escape
            wait 1
            walk 9 -4.4
            walk 13 -2
            walk 16.6 -2.4
            look 18.3 1.6 -2.6
            wait .5
            """);
        Assert.Equal(1, Has("Spirit"));
        Listen();
        Play("""
            walk 15.4 -2.6
            look 15.5 1 -3.6
            wait .5
            key E
            wait 1.5
            click "Make it"
            wait 2
            key Escape
            wait 3
            """);
        Listen();
        Assert.Equal((1, 2), (Has("Bandage"), Hub.mainPlayerExperienceSystem.currentLevel));
        Assert.True(IsDone("Something for the pain"));

        // a skill, and one of them in the street
        Play("key F11\nwait 1\nkey Return\nwait .5\nkey Return\nwait .5\nkey Escape\nwait .7\nwalk 16.6 -2.4\nlook 18.3 1.6 -2.6\nwait .5");
        Assert.Equal(0, Hub.mainPlayerExperienceSystem.totalExperiencePoints);
        Listen();
        Play("walk 12.6 -2.4\nwalk 12.8 -5.7\nlook 15 1.4 -6\nwait .4\nkey E\nwait 1\nwalk 16.2 -7.2\nwalk 16.2 -9.6\nlook 16 1.2 -11\nwait .4\nkey E");
        // The errand ends some time after E, so it is polled for up to 130 seconds instead of
        // waiting a fixed time.
        RunUntil(() => IsDone("One in the street"), 130);
        Run(3);

        Play("at 16.6 0 -2.4 90\nlook 18.3 1.6 -2.6\nwait .5");
        Listen();
        Play("at 40.3 0 -2 90\nwait .6\nkey E");
        Arrive(MillByDay.Name);
        Play("wait 3\nwalk -38 -10\nat -22 0 -2 90\nwait .3");
        // He was moved about 22 metres from this place before he dies, so he has to be brought
        // back to it.
        Die(new(-41.4f, 0, -13.6f));
        // fists are another matter
        foreach (var squatter in Scenes.FindAll<RingFighter>()) squatter.Get<health>().killCharacter();
        // He picks up the fuse, puts it in and switches on, rides the hoist up during the wait of
        // 7, talks, rides down during the wait of 6 and leaves by the gate.
        Play("""
            at -18 0 -2.2 45
            look -17.2 .8 -1.1
            wait .5
            key Mouse1
            wait 1.5
            at -29.8 0 1.5 90
            wait 2.5
            look -28.5 1.3 1.4
            key E
            wait 1
            at -34 0.2 1.2 0
            wait 7
            walk -33.8 3.4
            key E
            wait 2
            walk -34 1.2
            wait 6
            at -38 0 -24 180
            wait 2
            key E
            """);
        Arrive(VillageByDay.Name);
        Assert.True(IsDone("Somebody is missing"));

        // he saves, does something foolish, and loads
        Play("at 16.6 0 -2.4 90\nwait .5\nkey F5\nwait 1\nclick \"Save\"\nwait 2\nkey Escape\nwait .7\nlook 18.3 1.6 -2.6\nwait .3");
        Listen();
        // The village has the same name before and after the load, so the name proves little. He
        // is first put at 0, 0, almost 17 metres from where he saved, and only the load can bring
        // him back within 1.
        Play("at 0 0 0 0\nkey F5\nwait 1\nclick \"Load\"\nwait .5\nclick \"Load it\"\nwait 1");
        Arrive(VillageByDay.Name);
        Assert.InRange(Vector3.Distance(Player.Transform.Position, new(16.6f, 0, -2.4f)), 0, 1);
        Play("look 18.3 1.6 -2.6\nwait .5");
        Listen();

        // Copied now, because the lazy query would otherwise be read only at the end, after the
        // hunt.
        var before = Known.ToArray();
        Play("at -8.3 0 -3 0\nwait .5\nkey E\nwait 2");
        // through both draws, and into the hunt
        for (int i = 0; !Scenes.Current.Name.EndsWith(" hunt") || Scenes.Find<StartOfHunt>() != null; i++)
        {
            Assert.True(i < 60);
            Play("key Return\nwait 1");
            // Gives the loading real time between presses; 60 rounds are the limit.
            Thread.Sleep(20);
        }
        Player.Get<health>().killCharacter();
        Run(1);
        Scenes.Find<Homecoming>().GoHome();
        Arrive(VillageByDay.Name);

        // each of the three has something to teach him now
        foreach (var (x, z, faces, lookX, lookZ) in (ReadOnlySpan<(float, float, float, float, float)>)
            [(-2.4f, -7.2f, 0, -4, -6), (16.6f, -2.4f, 90, 18.3f, -2.6f), (.25f, -22.2f, 40, 1.1f, -21.2f)])
        {
            // Written with a decimal point whatever the machine's culture is, since 16,6 would not
            // be the number that the script expects.
            Play(FormattableString.Invariant($"at {x} 0 {z} {faces}\nlook {lookX} 1.6 {lookZ}\nwait .8"));
            Listen();
        }
        // and Irma owes him something for the night, once
        int bandages = Has("Bandage");
        // The round above has already led him to this spot once. The bandage comes with this
        // second talk, and a third must add none.
        Play("at 16.6 0 -2.4 90\nlook 18.3 1.6 -2.6\nwait .8");
        Listen();
        Assert.Equal(bandages + 1, Has("Bandage"));
        Play("look 18.3 1.6 -2.6\nwait .8");
        Listen();
        Assert.Equal(bandages + 1, Has("Bandage"));
        // Compared by name, since the load and the scenes in between may have made other objects
        // for the same capability.
        Assert.Equal([], before.Select(one => one.Name).Except(Known.Select(one => one.Name)));
        Assert.True(Known.Count() >= 13 && KeysLearnt >= 15, $"{KeysLearnt} keys for {string.Join(", ", Known.Select(one => one.Name))}");
    }
}
