using Qorvel.Audio;

namespace Qorvel;

/// <summary>A lamp that has to be put into its holder before the switch does anything.</summary>
public class simpleLamp : Behaviour
{
    public SceneObject lampLight;
    [Kept] public bool hasLamp;
    public Sound switchSound;
    public AudioElement switchAudioElement = new();

    [Kept] bool Shines { get => lampLight is { Active: true }; set => lampLight?.Active = value; }

    protected override void OnStart()
    {
        if (switchSound != null) switchAudioElement.clip = switchSound;
    }

    public void lampPlaced() => hasLamp = true;

    public void activateDevice()
    {
        if (!hasLamp || lampLight == null) return;

        AudioPlayer.PlayOneShot(switchAudioElement, SceneObject);
        lampLight.Active = !lampLight.Active;
    }
}
