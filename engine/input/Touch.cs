namespace Engine;

public enum TouchPhase { Began, Moved, Stationary, Ended, Canceled }

/// <summary>A finger on the screen; the place in pixels from the lower left corner.</summary>
public record struct Touch(int Finger, TouchPhase Phase, Vector2 Position)
{
    /// <summary>The finger that the mouse counts as.</summary>
    public const int MouseFinger = 11;
}
