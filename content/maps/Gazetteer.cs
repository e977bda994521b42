namespace HollowHunt;

/// <summary>All places where hunts happen.</summary>
public static class Gazetteer
{
    public static readonly Map[] Maps = [Waterworks.Map, School.Map, Maze.Map, Freighter.Map, WeavingMill.Map, Village.Map, Underground.Map, Funfair.Map,
        Theatre.Map, SaltMine.Map, CouncilHall.Map, Sanatorium.Map, Lighthouse.Map, TramDepot.Map, Farm.Map, Library.Map];

    /// <summary>A place without anybody in it, seen by its player's eyes; for whoever builds it.</summary>
    public static SceneRecipe Visit(Map map) => new(map.Name, () =>
    {
        SceneObject[] all = [.. map.Build()];
        var start = all.First(o => o.Name == "PlayerStart").Transform;
        SceneObject eyes = new("Eyes") { Tag = "MainCamera", Parts = [new Camera { FieldOfView = 65 }, new SoundListener()] };
        eyes.Transform.SetLocalPose(start.LocalPosition + new Vector3(0, 1.65f, 0), start.LocalRotation);
        return [.. all, eyes];
    });
}
