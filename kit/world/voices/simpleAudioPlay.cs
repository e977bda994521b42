namespace Qorvel;

/// <summary>Sounds from the beginning.</summary>
public class simpleAudioPlay : Behaviour
{
    public SoundSource mainAudioSource;

    protected override void OnStart() => mainAudioSource?.Play();
}
