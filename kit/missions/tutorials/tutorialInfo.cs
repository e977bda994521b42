using Qorvel.Audio;

namespace Qorvel;

/// <summary>One thing that is explained, on a window with one page or several.</summary>
public class tutorialInfo
{
    public string Name = "";
    public SceneObject panelGameObject;
    public List<panelInfo> tutorialPanelList = [];

    public bool unlockCursorOnTutorialActive;
    /// <summary>What turns the page beside the window's own buttons: the key of that action, or any key.</summary>
    public bool useActionButtonToMoveThroughTutorial, pressAnyButtonToNextTutorial;
    /// <summary>Seconds in which keys don't turn a page yet: he was still playing when it opened.</summary>
    public float timeToEnableKeys = 1;
    /// <summary>Seconds.</summary>
    public float openTutorialDelay;
    public bool setCustomTimeScale;
    public float customTimeScale;

    public bool useSoundOnTutorialOpen;
    public Sound soundOnTutorialOpen;
    public AudioElement onTutorialOpenAudioElement = new();

    /// <summary>Who wants to read it again finds it in a menu.</summary>
    public bool playTutorialOnlyOnce;
    [RunTime] public bool tutorialPlayed;

    /// <summary>One for each page.</summary>
    public bool containsVideo;
    public List<videoInfo> videoInfoList = [];
    public bool setNextPanelWhenVideoEnds;
    [RunTime] public int currentVideoIndex;

    internal void PrepareSound(SoundSource source)
    {
        if (soundOnTutorialOpen != null) onTutorialOpenAudioElement.clip = soundOnTutorialOpen;
        if (source != null) (onTutorialOpenAudioElement.audioSource, onTutorialOpenAudioElement.audioSourceAssigned) = (source, true);
    }
}

public class panelInfo
{
    public string Name = "";
    public SceneObject panelGameObject;
}

public class videoInfo
{
    public string Name = "New Video";
    public Image videoRawImage;
    public Film videoFile;
    public bool useVideoAudio = true, loopVideo = true;
    public float videoAudioVolume = 1;
}
