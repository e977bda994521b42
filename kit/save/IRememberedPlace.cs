namespace Qorvel;

/// <summary>A part of a scene that takes things or gives them away. Saved games tell it how far that had gone, or its things are lost or found twice.</summary>
public interface IRememberedPlace
{
    /// <summary>Numbers of its own; all 0, or none, while it is as it was in the beginning.</summary>
    List<int> Given { get; }

    /// <summary>What lay about lies there again by then.</summary>
    void Recall(List<int> given);
}
