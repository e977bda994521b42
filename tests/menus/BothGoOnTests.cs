/*
 * Pairs everything the player at the keys can do with everything the player at the pad can do, in
 * both orders, in each scene for two. For each pair Do carries out the steps, GoOn leaves menus
 * and gets the fallen up again, and WhoStays tells whether both can move and time runs. Faults are
 * gathered rather than thrown, so one run names all pairs that fail.
 */
namespace HollowHunt.Tests;

/// <summary>In each game for two, one does something while the other one does something else; then both want to go on.</summary>
public class BothGoOnTests : SceneTest
{
    /// <summary>What each can do with his devices; "falls" and "off" happen to him.</summary>
    static readonly string[] byKeys =
    [
        "key D .3", "key Escape", "key Escape, click \"Options\"", "key Escape, click \"Options\", click \"Control\", click \"Keys\"", "falls",
    ], byPad = ["axis LeftX 1 .3", "pad Start", "pad Start, axis LeftY -1 .1, pad A", "falls", "off"];

    /// <summary>Pages, camera, album, command line and list, which only those in the ring have.</summary>
    static readonly string[] byKeysInRing = ["key H", "key F9", "key Equals", "key Minus"],
        byPadInRing = ["pad LeftBumper down, pad Back, pad LeftBumper up", "pad LeftBumper down, axis CrossY 1 .1, axis CrossY 1 .1, pad LeftBumper up"];

    /// <summary>
    /// Belongs to the loaded scene and must be fetched again whenever a scene may have begun anew.
    /// </summary>
    List<playerCharactersManager.playerInfo> both;
    bool back;

    void Open(string name)
    {
        // Open runs again after each fault, so the scene is added to the list only once.
        if (Scenes.IndexOf(name) < 0) Scenes.BuildList.Add(EveryScene.Complete(Array.Find(SceneList.All, scene => scene.Name == name)));
        Devices.Connect(1, "Pad");
        Scenes.Load(name);
        Run(2);
        both = Scenes.Find<playerCharactersManager>().playerList;
    }

    void Do(int who, string steps)
    {
        // A click is left out when the button is not on offer just now, as the other player may
        // have closed or changed the menu; the other steps go on.
        foreach (string step in steps.Split(", "))
        {
            if (step == "off") Devices.Disconnect(1);
            else if (step == "falls")
            {
                // nobody does so while the game stands still
                if (Time.Scale > 0) both[who].playerControllerManager.Get<health>().killByButton();
            }
            else if (!step.StartsWith("click") || Play("tell")[0].Contains(step)) Play(step);
            Run(.3f);
        }
    }

    /// <summary>Each leaves what is open before him, with his own devices, and whoever lies there gets up or begins anew.</summary>
    void GoOn()
    {
        // One press leaves one page, and menus can lie several deep, so both get up to eight
        // turns. A pause that came from the game manager is not his to end, and he presses nothing
        // for it.
        for (int i = 0; i < 8; i++)
            for (int who = 0; who < 2; who++)
            {
                var menus = both[who].pauseManager;
                if (menus.gamePaused ? !menus.pauseCalledFromGameManager : !menus.dead && (both[who].playerInput.isAnyMenuActive()
                    || both[who].mainPlayerComponentsManager.mainPhotoModeSystem is { photoModeActive: true }))
                    Play(who == 0 ? "key Escape" : "pad B");
                else if (menus.dead && !menus.gamePaused)
                {
                    // He may get up by himself within five seconds; only if he still lies there
                    // does he press. That can load the scene again, so the players are fetched
                    // anew.
                    Run(5);
                    if (menus.dead) Play(who == 0 ? "key Return" : "pad A");
                    Run(2);
                    both = Scenes.Find<playerCharactersManager>().playerList;
                }
                Run(.3f);
            }
        // Brings back the pad that "off" took away, or the second player could not move in the
        // check that follows.
        Devices.Connect(1, "Pad");
        Run(1);
    }

    string WhoStays()
    {
        var before = both.ConvertAll(static one => one.playerControllerGameObject.Transform.Position);
        // Each call walks the other way from the last, so the pairs don't take both ever further
        // to one side and against a wall.
        back = !back;
        Play(back ? "down A\naxis LeftX -1 .6\nup A" : "down D\naxis LeftX 1 .6\nup D");
        Run(.3f);
        // Less than .3 in .6 seconds of walking counts as staying. An empty answer means all is
        // well; " 2 stays no time" means the second is stuck and time is not at full speed.
        bool Stays(int i) => Vector3.Distance(before[i], both[i].playerControllerGameObject.Transform.Position) < .3f;
        return (Stays(0) ? " 1 stays" : "") + (Stays(1) ? " 2 stays" : "") + (Time.Scale == 1 ? "" : " no time")
            + (Screen.Cursor == Cursor.Locked ? "" : " no mouse");
    }

    [Theory, InlineData("Side by side"), InlineData("Apart together"), InlineData("Street for two")]
    public void Whatever_one_does_while_the_other_does_something_else_both_can_go_on(string name)
    {
        Open(name);
        List<string> faults = [];
        bool inRing = name == SideBySide.Recipe.Name;
        // Five by five steps in two orders make 50 runs; in the ring nine by seven make 126.
        foreach (string keys in inRing ? byKeys.Concat(byKeysInRing) : byKeys)
            foreach (string pad in inRing ? byPad.Concat(byPadInRing) : byPad)
                foreach (bool keysFirst in (bool[])[true, false])
                {
                    string now = keysFirst ? $"{keys} | {pad}" : $"{pad} | {keys}";
                    try
                    {
                        if (keysFirst) Do(0, keys);
                        Do(1, pad);
                        if (!keysFirst) Do(0, keys);
                        // Time may stand still only while one of the two has a pause open that
                        // explains it.
                        if (Time.Scale == 0 && !both.Exists(static one => one.pauseManager.gamePaused)) faults.Add(now + ": nothing says why both wait");
                        GoOn();
                        if (WhoStays() is { Length: > 0 } who) faults.Add(now + ":" + who);
                        else continue;
                    }
                    catch (Exception wrong)
                    {
                        faults.Add(now + ": " + wrong.Message);
                    }
                    // Reached only after a fault: the next pair gets a fresh scene, while good
                    // pairs go on in the same one.
                    Open(name);
                }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }
}
