namespace Qorvel;

/// <summary>One character is faster than all others, and leaves images of himself behind.</summary>
public class simpleBulletTimeOnCharacterEffect : Behaviour
{
    public bool effectEnabled = true;
    public float characterAnimationSpeed = 1.6f;
    public bool setNewTimeScale;
    public float newTimeScale;

    public bool useModelMeshTrailEffectEnabled = true;
    /// <summary>Seconds from one image to the next.</summary>
    public float modelMeshTrailRefreshRate = .3f;
    public Material meshTrailMaterial;
    /// <summary>The images of all parts of his body together. When there are more, the oldest image of all of him vanishes.</summary>
    public int meshTrailMaxNumber = 50;
    /// <summary>All of the body when empty.</summary>
    public List<SkinnedMeshRenderer> mainSkinnedMeshRenderer = [];

    public playerController mainPlayerController;
    public timeBullet mainTimeBullet;

    [RunTime] public bool effectActive;
    [RunTime] public List<SceneObject> meshTrailCopiesList = [];

    readonly Queue<int> partsOfImages = [];
    float lastTimeModelMeshCreated;

    protected override void OnDisable() => enableOrDisableEffect(false);

    protected override void OnFrame()
    {
        if (!effectActive || !useModelMeshTrailEffectEnabled || Time.Now < lastTimeModelMeshCreated + modelMeshTrailRefreshRate) return;

        lastTimeModelMeshCreated = Time.Now;
        // whoever stands is caught up with
        bool moves = mainPlayerController?.isPlayerMoving(.1f) != false;
        if (moves)
        {
            int parts = meshTrailCopiesList.Count;
            foreach (var part in mainSkinnedMeshRenderer.Count > 0 ? mainSkinnedMeshRenderer : GetAllBelow<SkinnedMeshRenderer>())
            {
                var image = part.Still(meshTrailMaterial);
                Scenes.Current.Add(image);
                meshTrailCopiesList.Add(image);
            }
            partsOfImages.Enqueue(meshTrailCopiesList.Count - parts);
        }
        while (meshTrailCopiesList.Count > (moves ? meshTrailMaxNumber : 0))
        {
            for (int part = partsOfImages.Dequeue(); part > 0; part--)
            {
                meshTrailCopiesList[0]?.Destroy();
                meshTrailCopiesList.RemoveAt(0);
            }
            if (!moves) break;
        }
    }

    public void enableOrDisableEffect(bool state)
    {
        if (state == effectActive || state && !effectEnabled) return;

        effectActive = state;
        mainPlayerController?.setOverrideAnimationSpeedActiveState(state);
        mainPlayerController?.setReducedVelocity(state ? characterAnimationSpeed : 1);
        if (setNewTimeScale) mainTimeBullet?.setBulletTimeState(state, state ? newTimeScale : 1);
        foreach (var image in meshTrailCopiesList) image?.Destroy();
        meshTrailCopiesList.Clear();
        partsOfImages.Clear();
    }
}
