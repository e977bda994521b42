/*
 * Checks which reaction a struck character shows, read from the order of lines in a diary. The
 * events built by Reaction write there when they fire, and Hit sends a blow through
 * applyDamage.checkHealth. The constructor ties health and reaction system together; each test
 * then fills the lists, adds the character to the scene and runs a frame before the first blow.
 */
using static Qorvel.damageHitReactionSystem;

namespace HollowHunt.Tests;

public class HitReactionTests : SceneTest
{
    class Diary : Behaviour
    {
        public List<string> Lines = [];
        public void Note(string line) => Lines.Add(line);
    }

    readonly Diary diary = new();
    readonly damageHitReactionSystem reactions = new() { hitReactionActive = true };
    readonly health life = new() { useDamageHitReaction = true };
    readonly SceneObject character, attacker = new("Attacker");

    public HitReactionTests()
    {
        life.mainDamageHitReactionSystem = reactions;
        character = new("Ada") { life, reactions, diary };
        Add(attacker);
    }

    /// <summary>
    /// The plain event writes the name and the perfect block event adds " turned", so a diary line
    /// tells which of the two fired.
    /// </summary>
    hitReactionInfo Reaction(string name, float least = 0, hitDamageDirection side = hitDamageDirection.anyDirection) =>
        new()
        {
            Name = name, reactionCategory = "Melee", minAmountToReceiveDamage = least, damageDirection = side, eventOnHit = { { diary.Note, name } },
            eventOnHitReactionOnPerfectBlock = { { diary.Note, name + " turned" } }
        };

    /// <summary>
    /// The blow lands one unit from the origin: 0 degrees gives (0, 0, 1), 90 gives (1, 0, 0), and
    /// negative angles lie to the left. A reaction of -1 asks for no particular ID.
    /// </summary>
    void Hit(float damage, float degrees = 0, int reaction = -1)
    {
        var (sin, cos) = MathF.SinCos(degrees * Maths.Radians);
        applyDamage.checkHealth(null, character, damage, Vector3.Back, new(sin, 0, cos), attacker, false, false, false, false, true, false, reaction, -1);
    }

    /// <summary>
    /// The angles lie a degree to either side of 45, and a degree beyond 135, where one side gives
    /// way to the next.
    /// </summary>
    [Theory]
    [InlineData(44, "front"), InlineData(46, "right"), InlineData(-46, "left"), InlineData(136, "backward"), InlineData(-136, "backward")]
    public void A_character_flinches_from_the_side_it_was_hit_on(float degrees, string side)
    {
        reactions.hitReactionInfoList = [.. Enum.GetValues<hitDamageDirection>().Where(d => d != hitDamageDirection.anyDirection)
            .Select(d => Reaction($"{d}", side: d))];
        Add(character);
        RunFrame();
        Hit(5, degrees);
        Assert.Equal([side], diary.Lines);
    }

    [Fact]
    public void The_harder_the_hit_the_stronger_the_reaction_unless_the_attack_chooses_it()
    {
        var stunned = Reaction("stunned", 90);
        (stunned.damageReactionID, stunned.minAmountToReceiveDamage) = (3, 1);
        // With a least amount of 1 this one is within reach of each blow below, yet it may answer
        // just the blow that asks for ID 3.
        stunned.reactionCategory = "Magic";
        reactions.hitReactionInfoList = [Reaction("flinches"), Reaction("staggers", 20), Reaction("also staggers", 20), stunned];
        // A blow of 10 falls in the range and writes "light"; 25 and 5 fall outside and get the
        // default. The state's line comes before the reaction's.
        reactions.damageStateInfoList = [new() { damageStateRange = new(10, 20), eventOnDamageState = { { diary.Note, "light" } } },
            new() { useAsDefaultState = true, eventOnDamageState = { { diary.Note, "any" } } }];
        Add(character);
        RunFrame();
        Hit(10);
        Hit(25);
        Hit(5, reaction: 3);
        // The last blow must add no line at all, not even that of the default state.
        life.setDamageReactionPausedState(true);
        Hit(5);
        Assert.Equal(["light", "flinches", "any", "staggers", "any", "stunned"], diary.Lines);
    }

    [Fact]
    public void A_block_raised_just_in_time_turns_the_blow_against_its_attacker()
    {
        var block = Reaction("blocks");
        block.reactionOnBlock = true;
        block.blockID = 2;
        block.canUsePerfectBlock = true;
        (block.useRemoteEvent, block.remoteEventNameList) = (true, ["Parried"]);
        reactions.hitReactionInfoList = [block];
        reactions.currentReactionCategory = "Melee";
        remoteEventSystem ears = new() { eventInfoList = [new() { Name = "Parried", eventToActive = { { diary.Note, "parried" } } }] };
        attacker.Add(ears);
        Add(character);
        RunFrame();

        life.setBlockDamageProtectionAmount(1);
        life.setBlockDamageActiveState(true);
        life.setHitReactionBlockIDValue(2);
        // The first blow comes .4 seconds after the block is raised and still counts as perfect;
        // the second, past .6 seconds, is an ordinary block.
        Run(.4f);
        Hit(10);
        Run(.2f);
        Hit(10);
        Assert.Equal(["blocks turned", "parried", "blocks"], diary.Lines);
        // A protection amount of 1 keeps off the whole of both blows.
        Assert.Equal(100, life.healthAmount);
    }
}
