namespace Qorvel.Audio;

public enum AudioPlayMethod
{
    None = 0,
    /// <summary>Through a sound source on the object.</summary>
    SoundSource = 1,
    /// <summary>Through the scene's own player.</summary>
    External = 2,
}

/// <summary>A sound that something makes, and how it is played.</summary>
public class AudioElement
{
    public AudioPlayMethod audioPlayMethod = AudioPlayMethod.SoundSource;
    /// <summary>For the scene's own player.</summary>
    public string audioEventName;
    public Sound clip;
    public string audioSourceName;
    /// <summary>Found on the object that sounds first, when empty.</summary>
    public SoundSource audioSource;
    public bool audioSourceAssigned;
}
