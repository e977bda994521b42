/*
 * Runs the open tutorial's film: PlayFilm first stops whatever was running, then starts the one at
 * currentVideoIndex and keeps its player in film, so that StopFilm can take off the Ended handler
 * again and page turns don't pile up.
 */
namespace Qorvel;

/// <remarks>What moves on the pages.</remarks>
public partial class playerTutorialSystem
{
    FilmPlayer film;

    void PlayFilm()
    {
        StopFilm();
        // An index past the last film gives null, so that page stays without one.
        if (Open is not { containsVideo: true } tutorial || tutorial.videoInfoList.ElementAtOrDefault(tutorial.currentVideoIndex) is not { } video) return;
        if (mainTutorialUISystem.Films is not { } player) return;

        film = player;
        // a loop has no end that could turn the page
        player.Film = video.videoFile;
        player.Loop = video.loopVideo && !tutorial.setNextPanelWhenVideoEnds;
        player.Screen = video.videoRawImage;
        player.Voice = mainTutorialUISystem.videoAudioSource;
        if (player.Voice != null) player.Voice.Volume = video.useVideoAudio ? video.videoAudioVolume : 0;
        if (tutorial.setNextPanelWhenVideoEnds) player.Ended += setNextPanelOnTutorial;
        player.Play();
    }

    void StopFilm()
    {
        if (film == null) return;

        film.Ended -= setNextPanelOnTutorial;
        film.Stop();
        film = null;
    }
}
