namespace HollowHunt.Tests;

/// <summary>Whatever can be opened: the game, its places, and the scenes in which pieces of it can be looked at.</summary>
public class AllScenesTests : SceneTest
{
    const float Stays = 3;

    public static TheoryData<string> Names => [.. SceneList.All.Select(scene => scene.Name)];

    /// <summary>Their pieces go on being changed long after anybody has opened them; a fault in the log fails this.</summary>
    [Theory, MemberData(nameof(Names))]
    public void Each_can_still_be_opened_and_goes_on_without_a_fault(string name)
    {
        Scenes.BuildList.AddRange(SceneList.All);
        Assert.True(Scenes.Load(name));
        Run(Stays);
    }
}
