namespace HollowHunt;

/// <summary>Whoever has nearly beaten him can win him over instead: then he fights on his side.</summary>
public class Yielding : Behaviour
{
    /// <summary>Of his life: what is left of it when he listens, and what he has again when he has found new heart.</summary>
    const float Listens = .4f, Recovers = .7f;

    const string Joins = "Change sides";

    [Setting] SceneObject offer;
    [Setting] brainwashAIState heart;

    bool IsWilling => Get<health>() is { dead: false } life && !Get<Fighter>().isFriend && life.healthAmount < life.maxHealthAmount * Listens
        && !Get<ragdollActivator>().isRagdollActive();

    public static void Give(Fighter fighter)
    {
        // his new coat is ready when he wants it
        if (Drawing.Painter != null) Background.Prepare(static () => _ = Survivor.Friend.Meshes);
        var character = fighter.SceneObject;
        brainwashAIState heart = new()
        {
            characterGameObject = character, factionToConfigure = Factions.Friends, AIIsFriend = true, setNewName = true, newName = Survivor.Friend.Name,
            setPlayerAsPartner = false, useRemoteEvents = true, remoteEventNameList = [Joins],
        };
        Yielding yielding = new() { heart = heart };
        electronicDevice ear = new() { useOnlyForTrigger = true, functionToUseDevice = { yielding.BeAsked } };
        yielding.offer = new("Offer")
        {
            Position = new(0, Usable.High, 0), Tag = Usable.Tag, Layer = GameLayers.Usable,
            Parts =
            [
                new BoxCollider { IsTrigger = true, Center = new(0, -.4f, 0), Size = new(4, 2, 4) },
                Usable.Prompt(Survivor.Challenger.Name, "Fight beside me", "Fight beside me").FromAfar(), heart, ear,
            ],
        };
        yielding.offer.Active = false;
        character.Add(yielding.offer);
        character.Add(yielding);
        character.Get<remoteEventSystem>().eventInfoList.Add(new() { Name = Joins, eventToActive = new() { fighter.Join, yielding.Recover } });
    }

    public void Recover()
    {
        var life = Get<health>();
        life.getHealth(life.maxHealthAmount * Recovers - life.healthAmount);
        Sounds.PlayAt(ChangeOfHeart.Turned, Transform.Position + Transform.Up);
    }

    public void BeAsked()
    {
        if (IsWilling) heart.activateState();
    }

    protected override void OnFrame()
    {
        if (offer.Active == IsWilling) return;

        if (offer.Active) Qorvel_Utils.findMainPlayerOnScene()?.Get<usingDevicesSystem>()?.removeDeviceFromList(offer);
        offer.Active = !offer.Active;
    }
}
