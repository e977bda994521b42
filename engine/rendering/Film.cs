namespace Engine;

/// <summary>Something to be watched on a screen, without any recording: a row of pictures, or a scene that is played while one watches.</summary>
/// <example><code>
/// new Film("Warning", 6) { Stage = () => new("Set") { new SceneObject("Eye") { new Camera() }, ... }, Sound = siren }
/// new Film("How to hide", [new(walking, 2), new(locker, 3)])
/// </code></example>
public sealed class Film : DataAsset
{
    /// <summary>Seconds.</summary>
    public readonly float Length;
    public readonly FilmPicture[] Pictures = [];

    /// <summary>Makes the scene anew each time it is played; it is seen through the first camera in it.</summary>
    public Func<SceneObject> Stage { get; init; }
    public Sound Sound { get; init; }

    public Film(string name, float length) => (Name, Length) = (name, length);

    public Film(string name, FilmPicture[] pictures) : this(name, pictures.Sum(p => p.Seconds)) => Pictures = pictures;

    /// <summary>The picture at a time; the last one after the end.</summary>
    internal Texture PictureAt(float seconds)
    {
        foreach (var picture in Pictures)
            if ((seconds -= picture.Seconds) < 0) return picture.Texture;
        return Pictures.Length > 0 ? Pictures[^1].Texture : null;
    }
}

public readonly record struct FilmPicture(Texture Texture, float Seconds);
