namespace Quandrel.Runtime;

/// <summary>What a clip does to one part, or to several by one formula.</summary>
internal abstract class Track
{
    /// <summary>The track on one object's parts.</summary>
    public abstract BoundTrack Bind();

    protected static SceneObject? FindPart(SceneObject root, string part) =>
        part.Length == 0 ? root : part.Contains('/') ? root.Find(part) : root.FindDeep(part);
}
