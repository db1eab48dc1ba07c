namespace Quandrel.Runtime;

/// <summary>A track that knows its parts on one object.</summary>
internal abstract class BoundTrack
{
    /// <summary>Finds the parts that are missing or were destroyed, and remembers how they stand.</summary>
    public abstract void Attach(SceneObject root);

    /// <summary>Notes the pose before another clip lets go of it, to glide over from there.</summary>
    public virtual void Remember(SceneObject root) { }

    /// <param name="glide">How much of the new pose shows already, 0 to 1.</param>
    public abstract void Show(float share, float seconds, float glide);

    /// <summary>Puts the parts back to how they stood. The object itself stays: it belongs to the game.</summary>
    public abstract void Release();
}
