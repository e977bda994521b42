namespace HollowHunt;

/// <summary>A gate that leads to another scene.</summary>
public sealed class Passage : Behaviour
{
    public string To;
    public levelManagerIngame way;

    /// <summary>Called by whoever uses it. Who can save takes along what he has, and nobody leaves it behind.</summary>
    public void activateDevice()
    {
        if (KeptLife.Now?.Keep() == false) return;

        way.sceneNumberToLoad = Scenes.IndexOf(To);
        way.activateChangeOfLevel();
        if (way.currentSaveGameSystem == null) Scenes.Load(way.sceneNumberToLoad);
    }

    /// <summary>Stands here and is used from ahead.</summary>
    /// <param name="name">What people call the scene, if that is another name.</param>
    /// <param name="arrives">Metres before it: at a wall there has to be room behind whoever comes.</param>
    public static void Put(Site at, string to, string name = null, float arrives = 1.8f)
    {
        name ??= to;
        foreach (int side in (int[])[-1, 1])
            at.Tube(Stuffs.Oak, new(side * 1.3f, 0, 0), new(side * 1.3f, 2.9f, 0), .09f).Solid(new(side * 1.3f, 1.4f, 0), new(.18f, 2.8f, .18f), Ground.Wood);
        at.Box(Stuffs.Oak, new(0, 2.75f, 0), new(3.1f, .5f, .08f));
        foreach (int side in (int[])[-1, 1])
            at.Put(new("Name")
            {
                Position = new(0, 2.75f, side * .046f), Angles = new(0, side > 0 ? 180 : 0, 0),
                Parts = [new WorldText { Text = name, Size = .32f, Widest = 2.9f, Color = new(.97f, .9f, .75f) }]
            });
        SceneObject arrival = new("From " + to) { Position = new(0, .05f, -arrives), Angles = new(0, 180, 0) };
        levelManagerIngame way = new() { spawPlayerPositionTransform = arrival.Transform };
        at.Put(arrival);
        at.Put(new("To " + to)
        {
            Position = new(0, Usable.High, 0), Tag = Usable.Tag, Layer = GameLayers.Usable,
            Parts = [new Passage { To = to, way = way }, way, new BoxCollider { IsTrigger = true, Center = new(0, -.6f, 0), Size = new(2.4f, 1.8f, 1.6f) },
                Usable.Prompt(name, "Go there", "Go there")],
        });
    }
}
