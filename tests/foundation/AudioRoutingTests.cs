/*
 * Plays sounds through an AudioElementHolderPlayer or the static AudioPlayer and checks which
 * object sounds and what gets logged. Each test builds small scene objects, calls play, pause or
 * stop, then looks at SoundSource.IsPlaying, the log, or the list kept by Band. Band stands in for
 * a scene's own player: once it is in the scene with an AudioManager, elements marked External go
 * to it.
 */
using Qorvel.Audio;

namespace HollowHunt.Tests;

public class AudioRoutingTests : SceneTest
{
    class Band : Behaviour, IExternalAudioPlayer
    {
        /// <summary>
        /// Holds only plays and one-shots, in call order; the other three calls leave no trace
        /// here.
        /// </summary>
        public List<string> Asked = [];
        public void Play(AudioElement element, SceneObject by) => Asked.Add($"play {element.audioEventName}");
        public void PlayOneShot(AudioElement element, SceneObject by, float volume) => Asked.Add($"once {element.audioEventName} {volume}");
        public void Stop(AudioElement element, SceneObject by) { }
        public void Pause(AudioElement element, SceneObject by) { }
        public void UnPause(AudioElement element, SceneObject by) { }
    }

    [Fact]
    public void A_sound_plays_on_its_own_object_once_that_can_sound()
    {
        AudioElementHolder holder = new() { audioElement = new() { clip = new("Creak", new float[4800]) } };
        AudioElementHolderPlayer player = new() { audioElementHolder = holder };
        var door = Add(new("Door") { holder });
        // Handle has a source of its own, so the test would notice a sound that came from the
        // player's object and not from Door, where the holder sits.
        Add(new("Handle") { player, new SoundSource() });

        // Three tries may leave only one line about Creak, so a missing source doesn't fill the
        // log.
        for (int i = 0; i < 3; i++) player.Play();
        Assert.Null(holder.audioElement.audioSource);
        AssertLogged("Creak isn't heard from Door: the object has no SoundSource");
        AssertNotLogged("Creak");

        // The source comes after the failed tries, so the next Play has to look for it again.
        SoundSource source = new();
        door.Add(source);
        player.Play();
        Assert.True(source.IsPlaying);
        player.Stop();
        Assert.False(source.IsPlaying);

        source.Enabled = false;
        player.Play();
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void Nobody_is_told_of_a_voice_that_ends_with_its_speaker()
    {
        SoundSource mouth = new();
        var seller = Add(new("Seller") { mouth });
        var listener = Add(new("Listener"));
        // The element names the seller's source itself, though the listener is passed as the
        // object.
        AudioElement cry = new() { clip = new("Soup!", new float[48000]), audioSource = mouth };
        AudioPlayer.PlayOneShot(cry, listener);
        seller.DestroyNow();

        // Pausing or stopping a voice whose source is destroyed stays silent; only a new one-shot
        // is worth a line.
        AudioPlayer.Pause(cry, listener);
        AudioPlayer.Stop(cry, listener);
        AssertNotLogged("Soup!");
        AudioPlayer.PlayOneShot(cry, listener);
        AssertLogged("Soup! isn't heard from Listener: its SoundSource is gone");
    }

    [Fact]
    public void A_scene_may_play_some_sounds_in_its_own_way()
    {
        AudioElement wind = new() { audioPlayMethod = AudioPlayMethod.External, audioEventName = "Wind" };
        // Neither an external sound without a manager nor a null element may throw.
        AudioPlayer.Play(wind, null);
        AudioPlayer.Play(null, null);

        Band band = new();
        Add(new("Sounds") { new AudioManager(), band });
        AudioPlayer.Play(wind, null);
        AudioPlayer.PlayOneShot(wind, null, 2);
        // Two entries show that the Wind asked for before Band came isn't made up for later, and
        // that volume 2 arrives unchanged.
        Assert.Equal(["play Wind", "once Wind 2"], band.Asked);
    }
}
