namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Shares the room above the keys so that the player's face stays free: over the table of places, or beside it where the view is too low
/// for both.
/// </summary>
internal sealed class ResultsLayout : Component
{
    /// <summary>What the keys take of the view, from below.</summary>
    public const float Keys = 490;

    private const float LowestForAll = 1400;

    /// <summary>Heights are above the keys; the face is where the camera shows the player.</summary>
    private static readonly Arrangement
        Stacked = new(Face: new(0, 815), Rows: new(0, 462), RowScale: .76f, Progress: new(0, 56), ProgressScale: .78f),
        Beside = new(Face: new(-365, 330), Rows: new(165, 498), RowScale: .78f, Progress: new(-70, 78), ProgressScale: .85f);

    private PoolCamera? camera;

    public required SceneObject Title { get; init; }
    public required SceneObject Rows { get; init; }
    public required SceneObject Progress { get; init; }

    protected override void OnUpdate()
    {
        var room = (RectTransform)Transform;
        bool isLow = room.Height < LowestForAll;
        var now = isLow ? Beside : Stacked;
        Title.Transform.LocalScale = new(isLow ? .9f : 1);
        Put(Rows, now.Rows, now.RowScale);
        Put(Progress, now.Progress, now.ProgressScale);
        if (camera == null) camera = Scenes.Find<PoolCamera>();
        if (camera != null) camera.Place = new(2 * now.Face.X / room.Width, 2 * (now.Face.Y + Keys) / (room.Height + Keys) - 1);
    }

    private static void Put(SceneObject part, Vector2 place, float scale)
    {
        var rect = (RectTransform)part.Transform;
        rect.AnchoredPosition = place;
        rect.LocalScale = new(scale);
    }

    private sealed record Arrangement(Vector2 Face, Vector2 Rows, float RowScale, Vector2 Progress, float ProgressScale);
}
