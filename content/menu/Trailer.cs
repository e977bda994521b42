namespace HollowHunt;

/// <summary>What greets a player after the program has started.</summary>
static class Trailer
{
    public static SceneObject Make()
    {
        MonsterTrailerMoveCamera Shot() => new() { virtualCamera = new() };
        MonsterTrailerMoveCamera first = Shot(), second = Shot();
        MonsterTrailerRunToCamera run = new() { virtualCamera = new() };
        return new("Trailer")
        {
            new MonsterTrailerManager { moves = [first, second], run = run },
            new SceneObject("First shot") { first, first.virtualCamera }, new SceneObject("Second shot") { second, second.virtualCamera }, new SceneObject("Run") { run, run.virtualCamera },
        };
    }
}
