namespace Quandrel.Sliding;

using Quandrel.Runtime;

/// <summary>Shows a part of itself only as long as it is of use.</summary>
public sealed class ShownWhile : Component
{
    public required Func<bool> IsDue { get; init; }
    public required SceneObject Part { get; init; }

    protected override void OnCreated()
    {
        Object.Add(Part);
        Part.SetActive(false);
    }

    protected override void OnUpdate()
    {
        if (Part.ActiveSelf != IsDue()) Part.SetActive(IsDue());
    }
}
