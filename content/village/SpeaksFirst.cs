namespace HollowHunt;

/// <summary>Whoever walks past somebody who wants to talk to him is spoken to, once.</summary>
public class SpeaksFirst : Behaviour
{
    public PersonsMind who;

    readonly externalDialogTriggerSystem speaks = new();
    bool spoke;

    /// <param name="at">In the middle of the way.</param>
    internal static void Put(Site at, PersonsMind who, float wide) => at.Put(new("Way past " + who.talk.dialogOwner.Name)
    {
        new SpeaksFirst { who = who }, new BoxCollider { IsTrigger = true, Center = new(0, 1, 0), Size = new(wide, 2, .6f) }
    });

    protected override void OnCreate() => SceneObject.Add(speaks);

    protected override void OnTriggerEnter(Collider other)
    {
        if (spoke || other.Get<playerController>() is not { } walker || other.SceneObject.Tag != "Player" || !who.Wants) return;

        spoke = true;
        speaks.playerToConfigure = other.SceneObject;
        speaks.activateDialogByCharacter(who.talk.dialogOwner);
    }
}
