namespace HollowHunt;

/// <summary>The music of the title and the draws; a hunt has its own.</summary>
public class MenuMusic : Behaviour
{
    const float Volume = .55f, RisesIn = 4;

    Task composing;

    protected override void OnStart()
    {
        if (Drawing.Painter != null) composing = Background.Run(() => Beds.Title.Prepare());
    }

    protected override void OnFrame()
    {
        if (composing is not { IsCompleted: true } || MainMenu.Instance.mainMenuState == MainMenuState.ShowingTrailer
            || AudioSystem.Instance is not { } audio) return;

        composing = null;
        audio.PlayMusic(Beds.Title, loop: true);
        Tween.Run(this, 0, Volume, RisesIn, volume => audio.musicSource.Volume = volume).InRealTime();
    }

    protected override void OnDestroy() => AudioSystem.Instance?.musicSource?.Stop();
}
