namespace Quandrel.Application.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// The place on a screen for a model of a pet, a hat or an item. In their size for screens they are all about
/// <see cref="ModelSize"/> high or wide, stand on the origin and look along +z; the stand turns them towards the player.
/// </summary>
public static class ModelStand
{
    public const float ModelSize = 1.6f;

    private const float Margin = 1.12f, Heading = 205, Tilt = -20, FloorHeight = .15f;

    /// <summary>Below it, "Turn" is free for clips that turn the model about its own middle.</summary>
    /// <param name="models">What the models are put under, one at a time.</param>
    /// <param name="heading">Which side it shows: 180 is the front.</param>
    public static SceneObject Create(RectTransform place, out Transform models, float heading = Heading)
    {
        float size = MathF.Min(place.SizeDelta.X, place.SizeDelta.Y);
        var holder = new SceneObject("Models", angles: new(0, heading, 0), scale: size / (ModelSize * Margin), layer: Layers.UI);
        models = holder.Transform;
        return new SceneObject("Model Stand", place)
        {
            new SceneObject("Floor", RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, size * FloorHeight, 0, 0))
            {
                new SceneObject("Tilt", angles: new(Tilt, 0, 0)) { new SceneObject("Turn") { holder } },
            },
        };
    }

    /// <summary>The scale that brings a model to the usual size, as it is seen from the stand's side.</summary>
    public static float Fit(SceneObject model, out Bounds bounds)
    {
        const float across = .42f, ahead = .90f, above = .34f;
        bounds = new(new(float.MaxValue), new(float.MinValue));
        foreach (var part in model.GetAllInChildren<MeshRenderer>(includeInactive: true)) bounds = bounds.Join(part.Bounds);
        var size = bounds.Size;
        float wide = size.X * ahead + size.Z * across, high = size.Y + (size.Z * ahead + size.X * across) * above;
        return ModelSize / MathF.Max(wide, high);
    }
}
