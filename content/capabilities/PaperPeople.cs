/*
 * Lets a character change between his body and a flat picture of himself. Each character gets a
 * Papery, which has PaperBody make the sprite when it starts, and the key calls Turn to switch it.
 * The corner shows a walker who is paper from the start.
 */
namespace HollowHunt;

/// <summary>People who are flat pictures, and a key to become one.</summary>
sealed class PaperPeople : Capability
{
    public override string Name => "Paper people";

    public override KeyAction[] Keys =>
    [
        new("Turn into paper", KeyCode.O) { During = While.OnHisOwn, Pressed = c => new() { c.SceneObject.Get<Papery>().Turn } }
    ];

    public override void Give(playerComponentsManager character, SceneObject player) => character.SceneObject.Add(new Papery());

    public override Corner Corner => new(9, 9, at =>
    {
        var walker = StandIn.Make(Survivor.Creature, new(0, 0, 4.5f), new(-3, 0, -2), new(3, 0, -2), new(3, 0, 2.5f), new(-3, 0, 2.5f));
        walker.Add(new Papery { fromTheStart = true });
        at.Put(walker);
    });
}

/// <summary>Can be of flesh or of paper, which turns to its own camera, or to the main player's.</summary>
public class Papery : Behaviour
{
    public bool fromTheStart;

    spriteAnimatorSystem sprite;

    protected override void OnStart()
    {
        var who = Get<playerController>();
        sprite = PaperBody.Give(Get<playerComponentsManager>(), Survivor.Creature,
            who.usedByAI ? Qorvel_Utils.findMainPlayerCameraTransformOnScene() : who.mainCameraTransform);
        if (fromTheStart) sprite.setSpriteAnimatorActiveState(true);
    }

    public void Turn()
    {
        bool flat = !sprite.spriteAnimatorActive;
        // PutOff also switches a sprite off, so it has to come before the sprite is switched on.
        if (flat) OneShape.PutOff(SceneObject);
        sprite.setSpriteAnimatorActiveState(flat);
        // Asks for the state again and rustles only if the change has really taken place.
        if (sprite.spriteAnimatorActive == flat) Sounds.PlayAt(Gestures.Paper, Transform.Position);
    }
}
