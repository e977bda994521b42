/*
 * Gives a console a small list of commands that write down what they do, then types at it. Doing
 * builds those commands, and their listeners fill the list done, which shows both what was
 * understood and in which order events came. The tests cover matching of words, completion and
 * history, and what the open console does to time, movement and death.
 */
namespace HollowHunt.Tests;

public class CommandLineTests : SceneTest
{
    readonly List<string> done = [];
    readonly consoleMode console;
    readonly playerController body;

    public CommandLineTests()
    {
        Add(new("Ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(50, 1, 50) }] });
        Capability[] can = [new CommandLine()];
        Add(Controls.Manager(can));
        var player = PlayerTemplate.Make(capabilities: can);
        Add(player);
        (console, body) = (player.GetBelow<consoleMode>(), player.GetBelow<playerController>());
        Run(1);
        // A command that takes an amount, a flag or a name reports each through an event of its
        // own; one that takes nothing reports its bare name. Amounts end at 20.
        consoleMode.commandInfo Doing(string name, bool amount = false, bool flag = false, bool named = false, bool cheat = false)
        {
            consoleMode.commandInfo command = new()
            {
                Name = name, isCheat = cheat, containsAmount = amount, containsBool = flag, containsName = named, mostAmount = 20,
                eventSendValues = amount || flag || named
            };
            command.eventToCall.AddListener(() => done.Add(name));
            command.eventToCallAmount.AddListener(value => done.Add($"{name} {value}"));
            command.eventToCallBool.AddListener(value => done.Add($"{name} {value}"));
            command.eventToCallName.AddListener(value => done.Add($"{name} {value}"));
            return command;
        }
        // nobody cheats who hasn't asked for it
        Assert.False(console.cheatsEnabled);
        console.cheatsEnabled = true;
        // Names overlap on purpose: "kill" begins "kill all", and "give" begins "give way", so a
        // match on the beginning alone would be caught.
        console.commandInfoList =
        [
            Doing("kill"), Doing("kill all", cheat: true), Doing("give", amount: true, named: true), Doing("give way"), Doing("light", flag: true),
            Doing("go", named: true)
        ];
    }

    /// <summary>
    /// Case and outer blanks don't matter, parts of words do. "give red apple 3" takes the last
    /// word as amount and the rest as name, and sends the amount first. 21 is above the limit, -1
    /// below it, and 99999999999 too large for an int; in each case nothing happens, not even half
    /// of the command.
    /// </summary>
    [Theory]
    [InlineData("kill", "kill")]
    [InlineData("  KILL  ", "kill")]
    [InlineData("kill all", "kill all")]
    [InlineData("kill al", "")]
    [InlineData("killall", "")]
    [InlineData("skill", "")]
    [InlineData("give way", "give way")]
    [InlineData("give red apple 3", "give 3, give red apple")]
    [InlineData("give apple", "")]
    [InlineData("give apple 21", "")]
    [InlineData("give apple -1", "")]
    [InlineData("give apple 99999999999", "")]
    [InlineData("give 3", "")]
    [InlineData("give apple 3 now", "")]
    [InlineData("light true", "light True")]
    [InlineData("light", "")]
    [InlineData("light untrue", "")]
    [InlineData("lights true", "")]
    [InlineData("go", "")]
    [InlineData("go far away", "go far away")]
    [InlineData("", "")]
    public void Only_what_is_on_the_list_is_done_and_only_word_for_word(string typed, string happens)
    {
        Play($"key Minus\n wait .2\n type \"{typed}\"\n wait .1");
        Assert.Equal(happens, string.Join(", ", done));
    }

    [Fact]
    public void Without_leave_to_cheat_no_cheat_is_known()
    {
        console.cheatsEnabled = false;
        // A cheat without leave is refused even when called directly, and completion must not give
        // its name away.
        Assert.False(console.checkCurrentCommand("kill all"));
        Assert.DoesNotContain("kill all", console.Completions("kill"));
        Assert.False(new consoleMode().cheatsEnabled);
    }

    [Fact]
    public void Tab_goes_through_what_fits_and_arrows_through_what_was()
    {
        Play("key Minus\n wait .2");
        // The letters are typed without being sent, so Tab has something to complete.
        foreach (char typed in "gi") Devices.Type(typed);
        string After(KeyCode key)
        {
            Tap(key, .05f);
            return console.currentTextWritten;
        }
        RunFrame();
        // Two commands fit "gi", and the third Tab comes round to the first. "give " ends in a
        // blank because more has to follow.
        Assert.Equal(["give ", "give way", "give "], [After(KeyCode.Tab), After(KeyCode.Tab), After(KeyCode.Tab)]);
        // Tab has left "give " in the line, so typing "apple 2" sends "give apple 2".
        Play("type \"apple 2\"\n type \"kill\"");
        // Up goes from the newest line to the oldest and stays there; Down comes back by one.
        Assert.Equal(["kill", "give apple 2", "give apple 2", "kill"],
            [After(KeyCode.UpArrow), After(KeyCode.UpArrow), After(KeyCode.UpArrow), After(KeyCode.DownArrow)]);
        Assert.Equal(["give 2", "give apple", "kill"], done);
    }

    [Fact]
    public void The_game_waits_while_somebody_types_and_goes_on_as_before()
    {
        var place = body.Transform.Position;
        Play("key Minus\n wait .2");
        Assert.Equal((true, 0f), (console.consoleOpened, Time.Scale));
        // W is held and a letter typed while the console is open: neither may move the body.
        Play("down W\n type \"w\"\n wait .5\n up W\n wait .5");
        Assert.Equal((true, place), (console.consoleOpened, body.Transform.Position));
        Play("key Escape\n wait .5");
        Assert.Equal((false, 1f, place), (console.consoleOpened, Time.Scale, body.Transform.Position));
        // Nothing may still hold on to the body after closing, or it could not walk below.
        Assert.True(body.Claims.Held == 0 && !body.playerMenuActive, $"{body.Claims}");
        Play("down S\n wait .6\n up S");
        Assert.NotEqual(place, body.Transform.Position);

        // the key that opens it closes it, too, but may stand in a word
        Play("key Minus\n wait .2\n key Minus\n wait .2");
        Assert.Equal((false, 1f), (console.consoleOpened, Time.Scale));
        Play("key Minus\n wait .2");
        // With a letter in the line the key is text and no longer closes the console.
        Devices.Type('a');
        Play("wait .1\n key Minus\n wait .2");
        Assert.True(console.consoleOpened);
    }

    [Fact]
    public void It_closes_for_whoever_dies_and_stays_so()
    {
        Play("key Minus\n wait .2");
        applyDamage.killCharacter(body.SceneObject);
        // First the console must have closed by itself, then the key must not open it again; time
        // runs on in both cases.
        foreach (string then in (string[])["wait .2", "key Minus\n wait .2"])
        {
            Play(then);
            Assert.Equal((true, false, 1f), (body.isDead, console.consoleOpened, Time.Scale));
        }
    }
}
