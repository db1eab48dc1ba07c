namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Keeps the table of places low in the view and the player whole above it. It lies at the very foot until the keys come, and makes room for them
/// then. Where the view is too low for all of it, the title stands beside him.
/// </summary>
internal sealed class ResultsLayout : Component
{
    /// <summary>What the keys take of the view, from below, and what stays free there without them.</summary>
    private const float KeysHigh = 490, Foot = 34;

    private const float LowestForAll = 1800, Pace = 8, ProgressHigh = 50, ProgressScale = .84f;

    private static readonly Arrangement
        Whole = new(Face: new(0, 790), Rows: 420, RowScale: 1, Title: 0, TitleScale: 1),
        Low = new(Face: new(0, 700), Rows: 420, RowScale: 1, Title: 0, TitleScale: .8f),
        LowOverKeys = new(Face: new(-270, 600), Rows: 350, RowScale: .8f, Title: 230, TitleScale: .8f);

    private PoolCamera? camera;
    private float foot = Foot;

    public required SceneObject Title { get; init; }
    public required SceneObject Rows { get; init; }
    public required SceneObject Progress { get; init; }

    /// <summary>Seen as soon as all has been told.</summary>
    public required CanvasGroup Keys { get; init; }

    protected override void OnStarted()
    {
        camera = Scenes.Find<PoolCamera>();
        if (Scenes.Find<DuckFamily>() is { } ducks) ducks.SwimOff();
    }

    protected override void OnUpdate()
    {
        var view = (RectTransform)Transform;
        bool hasKeys = Keys.Alpha > 0;
        var now = view.Height > LowestForAll ? Whole : hasKeys ? LowOverKeys : Low;
        foot = foot.Nearing(hasKeys ? KeysHigh : Foot, Pace);
        Put(Title, new(now.Title, ((RectTransform)Title.Transform).AnchoredPosition.Y), now.TitleScale);
        Put(Rows, new(0, foot + now.Rows), now.RowScale);
        Put(Progress, new(0, foot + ProgressHigh), ProgressScale);
        if (camera != null) camera.Place = new(2 * now.Face.X / view.Width, 2 * (now.Face.Y + foot) / view.Height - 1);
    }

    private static void Put(SceneObject part, Vector2 place, float scale)
    {
        var rect = (RectTransform)part.Transform;
        rect.AnchoredPosition = place;
        rect.LocalScale = new(scale);
    }

    /// <summary>Heights are above the foot; the face is where the camera shows the player.</summary>
    private sealed record Arrangement(Vector2 Face, float Rows, float RowScale, float Title, float TitleScale);
}
