/*
 * Builds a burning iron basket at a site and dries whoever stands by it. Brazier sets up metal,
 * logs, flames, sound and lamp, then a trigger sphere of 2.2 m radius that shares its object with
 * DriesClothes. Physics calls DriesClothes while a collider is inside, and that changes the
 * character's state. The site passed in is returned, for chaining.
 */
namespace HollowHunt;

/// <summary>Where hands are warmed.</summary>
public static class Fires
{
    /// <summary>Somebody has only just put a log on.</summary>
    public static Site Brazier(this Site at)
    {
        // Ten turns of 36 degrees close the circle, so count and angle must change together.
        for (int i = 0; i < 10; i++)
            at.Turned(i * 36).Rod(Stuffs.Iron, new(0, .25f, .34f), new(0, .95f, .46f), .03f).Rod(Stuffs.Oak, new(.1f, .6f, .05f), new(-.12f, 1.02f, .28f), .1f);
        at.Tube(Stuffs.Iron, new(0, .9f, 0), new(0, .95f, 0), .47f, sides: 14, closed: false).Tube(Stuffs.Iron, default, new(0, .3f, 0), .3f, .12f, 8)
            .Ball(Stuffs.Glow(new(4, .9f, .12f)), new(0, .72f, 0), new(.62f, .42f, .62f), 8).Solid(new(0, .5f, 0), new(.8f, 1, .8f), Ground.Metal);
        at.Hum(Corners.Fire, .5f, 14).Put(new("Flames")
        {
            Position = new(0, .8f, 0), Angles = new(-90, 0, 0), Parts = [new Particles
            {
                Material = new(Shader.Burning), Rate = 14, Life = .7f, Speed = .9f, Angle = 9, Size = .34f, EndSize = .06f, Spread = .16f,
                Color = new(3, .85f, .16f, .9f), EndColor = new(2, .4f, .08f, 0), StartsFull = true
            }]
        });
        at.At(0, 1.5f, 0).Turned(pitch: 90).Lit(Lamps.Flame, 16, 10, 170, 100);
        at.Put(new("Warm place") { Position = new(0, 1, 0), Parts = [new SphereCollider { IsTrigger = true, Radius = 2.2f }, new DriesClothes()] });
        return at;
    }
}

/// <summary>Whoever is wet and stands here is dry at once.</summary>
public class DriesClothes : Behaviour
{
    /// <summary>Of those that a character can be in.</summary>
    public const string Dry = "Dry";

    protected override void OnTriggerStay(Collider other)
    {
        // This runs again and again during a stay, so whoever is Dry already is passed over.
        if (other.SceneObject.Get<playerStateSystem>() is { currentStateName: not ("" or Dry) } wet) wet.setPlayerState(Dry);
    }
}
