namespace HollowHunt.Tests;

/// <summary>Armed characters of both sides.</summary>
public class FighterTests : SceneTest
{
    public static TheoryData<string> Weapons => [.. Fighter.Arms.Keys];

    [Theory, MemberData(nameof(Weapons))]
    public void Two_on_each_side_fight_until_one_side_is_left_and_nobody_hurts_his_friends(string weapon)
    {
        foreach (var part in Skirmish.Build(2, weapon)) Add(part);
        var fighters = Scenes.FindAll<Fighter>();
        List<string> betrayals = [];
        foreach (var one in fighters)
            one.Get<health>().eventOnDamageWithAttacker.AddListener(attacker =>
            {
                if (attacker?.Get<Fighter>() is { } other && other != one && other.isFriend == one.isFriend) betrayals.Add($"{other.Name} {other.weapon}");
            });

        bool IsOver() => fighters.Where(one => !one.Get<health>().dead).GroupBy(one => one.isFriend).Count() < 2;
        RunUntil(IsOver, 120);

        Assert.True(IsOver());
        Assert.Empty(betrayals);
        Run(3);
        foreach (var winner in fighters.Where(one => !one.Get<health>().dead))
            Assert.False(winner.Get<findObjectivesSystem>().isAIBehaviorAttackInProcess(), "strikes at nobody");
    }
}
