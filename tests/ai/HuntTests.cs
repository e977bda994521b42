namespace HollowHunt.Tests;

public class HuntTests : SceneTest
{
    static AINavMesh AddHunter(Vector3 position, params Component[] others) => Add(Walker.Make(position, others)).Get<AINavMesh>();

    static Transform AddPrey(Vector3 position) => Add(new("Prey") { Position = position }).Transform;

    [Theory]
    [InlineData(0, 0, 2, 2)]
    [InlineData(2, 2, 0, 0)]
    [InlineData(1, 0, 0, 2)]
    public void Prey_is_found_wherever_a_path_leads(int fromX, int fromZ, int toX, int toZ)
    {
        Add(House.Build());
        var hunter = AddHunter(House.Middle(fromX, fromZ));
        foreach (var place in new[] { House.Middle(toX, toZ), House.Loft, House.Middle(fromX, fromZ) })
        {
            hunter.setTarget(AddPrey(place));
            RunUntil(() => Vector3.Distance(hunter.Transform.Position, place) < 1.1f, 25);
            Assert.True(hunter.canReachCurrentTarget);
        }
    }
}
