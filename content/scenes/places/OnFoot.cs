namespace HollowHunt;

/// <summary>Walks a place with the game's own player and nobody else, to try out how it feels.</summary>
public static class OnFoot
{
    public static SceneRecipe In(Map map) => new($"{map.Name} on foot", () =>
    {
        SceneObject[] all = [.. map.Build()];
        var start = all.First(o => o.Name == "PlayerStart").Transform;
        var player = PlayerTemplate.Make(capabilities: Capability.With());
        player.Transform.SetLocalPose(start.LocalPosition, start.LocalRotation);
        return [.. all, player];
    });
}
