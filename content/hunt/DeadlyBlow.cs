namespace HollowHunt;

/// <summary>A blow that kills from farther away than a touch, for the moment in which it lands.</summary>
public class DeadlyBlow : Behaviour
{
    /// <summary>Seconds from the beginning of the strike until it lands, and for which it hurts.</summary>
    public const float Lands = .34f;
    const float Lasts = .3f;

    const float Width = .3f, Deadly = 1000;

    public hitCombat fist;

    Routine blow;

    public static DeadlyBlow Make(SceneObject owner, float reach)
    {
        hitCombat fist = new() { hitDamage = Deadly, layerMask = 1 << GameLayers.Characters, currentPlayer = owner, sendMessageOnDamageDetected = false };
        owner.Add(new SceneObject("Fist")
        {
            Tag = owner.Tag, Layer = GameLayers.Hunters, Position = new(0, 1.1f, reach),
            Parts = [new SphereCollider { Radius = Width, IsTrigger = true, Enabled = false }, fist]
        });
        return new() { fist = fist };
    }

    public void Strike() => StartRoutine(ref blow, Steps());

    IEnumerator<Wait> Steps()
    {
        yield return Wait.Seconds(Lands);
        // meanwhile it has laid its hand on him, and waits until he has turned round
        if (!Get<Mind>().Mercy.Kills) yield break;

        var place = fist.Transform.Position;
        // not through a wall or a door
        Hurt(!Physics.Line(Transform.Position.WithY(place.Y), place, GameLayers.Ground, triggers: false));
        yield return Wait.Seconds(Lasts);
        Hurt(false);
    }

    void Hurt(bool state)
    {
        fist.setCurrentState(state);
        fist.Get<SphereCollider>().Enabled = state;
    }

    protected override void OnDisable() => Hurt(false);
}
