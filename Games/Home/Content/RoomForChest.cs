namespace Quandrel.Home.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A chest as if of glass, which shows what an empty stand is for.</summary>
internal sealed class RoomForChest : Component
{
    private const float Clearness = .62f, Size = .9f;

    private readonly SceneObject shape = Chests.Common.Create("Shape");

    /// <summary>Where the real one comes to stand.</summary>
    public required SceneObject Place { get; init; }

    protected override void OnCreated()
    {
        foreach (var part in shape.GetAllInChildren<MeshRenderer>(includeInactive: true)) (part.Pass, part.Opacity) = (DrawPass.Clear, Clearness);
        shape.Transform.LocalScale = new(Size);
        Object.Add(shape);
    }

    protected override void OnUpdate() => shape.SetActive(Place.Children.Count == 0);
}
