namespace HollowHunt;

/// <summary>Whoever goes on with a saved game, or comes into another scene, finds him as he left him.</summary>
partial class Companion
{
    public void GoOnWith(SceneObject leader)
    {
        var others = Scenes.FindAll<Companion>();
        if (Room(leader, -leader.Transform.Forward, Heel, CaughtUp - Heel, place => !others.Exists(one => Vector3.Distance(one.Transform.Position, place) < 1))
            is { } room) PutTo(room);
        mind.addPlayerAsPartner(leader);
        Offer();
    }

    public void GoOnWaiting(SceneObject leader, Vector3 place, bool hides)
    {
        PutTo(place);
        mind.addPlayerAsPartner(leader);
        StandHere();
        now = hides ? Commands.Hide : Commands.Wait;
        Offer();
    }

    void PutTo(Vector3 place)
    {
        legs.placeAIOnNewPosition(place);
        footsteps.Forget();
    }
}
