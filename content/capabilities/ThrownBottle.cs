namespace HollowHunt;

/// <summary>A bottle in flight. It breaks on whatever it meets, and whoever hears that goes there.</summary>
public class ThrownBottle : Behaviour
{
    /// <summary>Metres from which it is heard.</summary>
    const float Heard = Senses.Calls;

    public static SceneObject Make()
    {
        var bottle = Spirit.Thing.MakeLoose();
        bottle.Add(new ThrownBottle());
        return bottle;
    }

    protected override void OnStart() => Get<Body>().AngularVelocity = new(Chance.Range(-9f, 9f), 3, Chance.Range(-9f, 9f));

    protected override void OnContactEnter(Contact contact)
    {
        if (SceneObject.IsDestroyed) return;

        Sounds.PlayAt(Impacts.Glass, contact.Point);
        Effects.Show(ImpactSurfaces.ParticlesOf(Stuffing.Water), contact.Point, Vector3.Up);
        applyDamage.sendNoiseSignal(Heard, contact.Point, 1 << GameLayers.Hunters, 1, true, Senses.Call);
        SceneObject.Destroy();
    }
}
