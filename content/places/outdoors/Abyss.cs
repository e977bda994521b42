namespace HollowHunt;

/// <summary>Lies below all ground. Whoever falls that far is dead.</summary>
public class Abyss : Behaviour
{
    /// <summary>Metres below the lowest floor, and down from there.</summary>
    const float Deep = 8, Endless = 4000;

    // not only on entering: who can't be killed yet goes on falling
    protected override void OnTriggerStay(Collider other)
    {
        if (!applyDamage.checkIfDead(other.SceneObject)) applyDamage.killCharacter(other.SceneObject);
    }

    public static SceneObject Below(IEnumerable<SceneObject> place)
    {
        float lowest = place.SelectMany(part => part.GetAllBelow<BoxCollider>()).Min(box => box.Transform.ToWorldPoint(box.Center).Y - box.Size.Y / 2);
        return new("Abyss")
        {
            Layer = GameLayers.Edge, Position = new(0, lowest - Deep - Endless / 2, 0),
            Parts = [new BoxCollider { IsTrigger = true, Size = new(Endless, Endless, Endless) }, new Abyss()]
        };
    }
}
