namespace HollowHunt;

/// <summary>Has somebody's legs give way when he lands, by how fast he fell, and whatever they go on to do.</summary>
public class Landing : Behaviour
{
    public const string Layer = "Landing";

    /// <summary>Metres a second down: as from a kerb, and as much as legs can take.</summary>
    const float Felt = 1.5f, Most = 11;

    playerController who;

    protected override void OnStart()
    {
        who = Get<playerController>();
        who.useEventOnLand = true;
        who.eventOnLand.AddListener(GiveWay);
    }

    void GiveWay()
    {
        // whoever rolls has his legs elsewhere, and a beast has others
        if (who.actionActive || who.usingGenericModelActive) return;

        float strength = (who.landingSpeed - Felt) / (Most - Felt);
        if (strength <= 0) return;

        who.setAnimatorLayerWeight(Layer, MathF.Min(1, strength));
        int layer = who.animator.LayerIndex(Layer);
        who.animator.Play("Giving Way", layer);
    }
}
