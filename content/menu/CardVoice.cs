namespace HollowHunt;

/// <summary>Whoever is pointed at on his card comes a little nearer and is heard: so one knows him in the dark.</summary>
public class CardVoice : Behaviour
{
    /// <summary>Seconds in which a voice comes and goes, and in which the picture grows by so much.</summary>
    const float Comes = .3f, Goes = .5f, Nears = 1.6f, Grows = .04f;

    const float Loud = .8f;

    public MonsterDisplaySlot card;
    /// <summary>Stands for the card where nobody points.</summary>
    public Control below;

    readonly SoundSource throat = new() { Spatial = 0, Volume = 0, Group = SoundGroup.Danger };
    bool isPointedAt;
    float near;

    /// <summary>Who is only a shadow yet says nothing.</summary>
    bool IsHeard => (isPointedAt || below.IsReachedByKeys) && card.IsDrawn;

    protected override void OnCreate() => SceneObject.Add(new SceneObject("Voice") { throat });

    public void TurnTo() => isPointedAt = true;
    public void TurnAway() => isPointedAt = false;

    protected override void OnDisable() => isPointedAt = false;

    protected override void OnFrame()
    {
        bool heard = IsHeard;
        near = Maths.MoveTowards(near, heard ? 1 : 0, Time.RealFrameTime / Nears);
        card.imgDemo.Transform.LocalScale = new(1 + Grows * near * (2 - near));

        // another one was drawn meanwhile
        bool changes = heard && throat.Sound != card.monster.voice;
        throat.Volume = Maths.MoveTowards(throat.Volume, heard && !changes ? Loud : 0, Time.RealFrameTime * Loud / (heard && !changes ? Comes : Goes));
        if (throat.Volume == 0 && changes) throat.Sound = card.monster.voice;
        if (heard && !throat.IsPlaying) throat.Play();
        if (!heard && throat.Volume == 0) throat.Stop();
    }
}
