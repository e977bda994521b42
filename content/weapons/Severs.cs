namespace HollowHunt;

/// <summary>On a projectile that cuts: boxes fall in two, and whatever else it meets shows where.</summary>
public class Severs : Behaviour
{
    static readonly Sound hiss = new("plasma cuts", 3, i => Wave.Noise(.4f, 640 + i).Band(t => 4600 - 5200 * t, 2).Struck(.09f)
        .With(Wave.Tone(.4f, 140 + 20 * i).Struck(.07f), .6f).Loud(-20).Samples);

    /// <summary>Is told together with the projectile, by the name of its ability.</summary>
    public void checkObjectDetected(Collider surface)
    {
        var (place, way) = (Transform.Position, Transform.Forward);
        if (surface.SceneObject == Get<projectileSystem>().currentProjectileInfo.owner) return;

        if (Physics.Ray(place - way * .5f, way, out var hit, 1, Firearm.Targets, triggers: false)) place = hit.Point;
        Sounds.PlayAt(hiss, place, nearDistance: 2, farDistance: 40);
        Sprays.PlasmaSparks.Throw(9, place, Quaternion.Look(-way, Transform.Up));
        surface.SceneObject.Get<Divisible>()?.Divide(place, Transform.Up, Transform.Right);
    }
}
