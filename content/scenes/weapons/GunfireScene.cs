/*
 * Builds a firing range under an open sky, with one marksman and one wall for each firearm, side
 * by side. Build borrows the marksmen from WeaponPoses.Bearer in the aimed stance, which draws and
 * raises the gun, and adds Practice to pull the trigger. Practice turns the eyes that Bearer gave
 * to the weapons manager, and the aim hangs from those eyes, so the shots wander over the wall.
 */
namespace HollowHunt;

/// <summary>Marksmen with all guns, who fire at walls of all kinds, magazine after magazine. To see and hear guns from close by.</summary>
public static class GunfireScene
{
    public static readonly SceneRecipe Recipe = new("Gunfire", Build);

    const float Apart = 1.9f;

    /// <summary>
    /// One unit cube serves the ground and the walls alike; Solid stretches it through the scale of
    /// the object.
    /// </summary>
    static readonly Mesh block = new MeshBuilder().Box(default, Vector3.One).Build("Block");

    static IEnumerable<SceneObject> Build()
    {
        yield return new("Air")
        {
            new Atmosphere
            {
                SkyTop = new(.35f, .5f, .75f), SkyHorizon = new(.7f, .76f, .82f), AmbientAbove = new(.5f, .55f, .62f), AmbientAround = new(.4f, .42f, .45f),
                AmbientBelow = new(.28f, .26f, .24f)
            }
        };
        yield return new("Sun")
        {
            Angles = new(46, 215, 0), Parts = [new Light { Kind = LightKind.Directional, Color = new(1, .93f, .82f), Intensity = 1.2f, CastsShadows = true }]
        };
        yield return new("Surfaces") { ImpactSurfaces.Manager() };
        yield return Solid(Stuffing.Concrete, SurfaceKind.Concrete, new(.5f, .49f, .47f), new(0, -.5f, 0), new(90, 1, 90));

        (Stuffing Stuff, SurfaceKind Surface, Color Color)[] walls =
            [(Stuffing.Wood, SurfaceKind.Planks, new(.55f, .42f, .3f)), (Stuffing.Metal, SurfaceKind.Metal, new(.45f, .47f, .5f)),
                (Stuffing.Concrete, SurfaceKind.Concrete, new(.6f, .58f, .55f))];
        for (int i = 0; i < Firearms.All.Length; i++)
        {
            var arm = Firearms.All[i];
            // The three kinds of wall take turns: guns 0 and 3 get wood, 1 and 4 metal, 2 and 5
            // concrete.
            var wall = walls[i % walls.Length];
            // 2.5 is the middle of the indices 0 to 5, so six guns stand from -4.75 to 4.75. With
            // another number of guns the row would no longer be centred.
            float x = (i - 2.5f) * Apart;
            // nobody stands near to where rockets burst
            yield return Solid(wall.Stuff, wall.Surface, wall.Color, new(x, 1.2f, arm == Firearms.Launcher ? 26 : 8), new(Apart - .3f, 2.4f, .3f));
            var marksman = WeaponPoses.Bearer(arm, WeaponPoses.Aimed, new(x, 0, 0));
            marksman.Add(new Practice());
            yield return marksman;
        }
        yield return new("Eyes")
        {
            Tag = "MainCamera", Position = new(-6.4f, 1.9f, -2.8f), Angles = new(5, 42, 0),
            Parts = [new Camera { FieldOfView = 55, Near = .05f }, new SoundListener()]
        };
    }

    static SceneObject Solid(Stuffing stuff, SurfaceKind surface, Color color, Vector3 middle, Vector3 size) => new(stuff.ToString())
    {
        Position = middle, Scale = size,
        Parts = [new MeshRenderer { Mesh = block, Material = new() { Surface = surface, Color = color } }, new BoxCollider(), ImpactSurfaces.Of(stuff)],
    };

}

/// <summary>Fires the gun in somebody's hands at what is ahead, again and again, and looks about meanwhile.</summary>
sealed class Practice : Behaviour
{
    protected override void OnFrame()
    {
        var weapons = SceneObject.GetBelow<playerWeaponsManager>();
        // SinCos gives the sine first. Pitch thus swings between -15 and 9 degrees and yaw between
        // -8 and 8, a quarter turn apart, so the aim draws an oval in about nine seconds.
        var (pitch, yaw) = MathF.SinCos(Time.Now * .7f);
        weapons.mainCameraTransform.LocalRotation = Quaternion.Euler(pitch * 12 - 3, yaw * 8, 0);
        // The first second leaves time to draw. After that the trigger is pulled in every frame
        // for two seconds out of three: from 1 to 2, from 3 to 5, from 6 to 8.
        if (Time.Now > 1 && Time.Now % 3 < 2) weapons.weaponsList[0].weaponSystemManager.shootWeapon(true, true, false);
    }
}
