namespace Quandrel.SplashChute.Content;

using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Keeps the table of places low in the view and the player whole above it. It lies at the very foot until the keys come, and makes room for them
/// then.
/// </summary>
internal sealed class ResultsLayout : Component
{
    /// <summary>What the keys take of the view, from below, and what stays free there without them.</summary>
    private const float KeysHigh = OfferKeys.High + 8, Foot = MilestoneBarContent.Foot + 8;

    private const float LowestForAll = 1800, Pace = 8, ProgressHigh = 50, ProgressScale = .84f;

    private static readonly Arrangement Whole = new(Title: 400, Face: 870, Rows: 420, Scale: 1),
        Low = new(Title: 316, Face: 620, Rows: 350, Scale: .8f);

    private PoolCamera? camera;
    private DuckFamily? ducks;
    private float foot = Foot;
    private bool hasKeys;

    public required SceneObject Title { get; init; }
    public required SceneObject Rows { get; init; }
    public required SceneObject Progress { get; init; }

    /// <summary>Seen as soon as all has been told; they fade while a prize is doubled, and their room stays free.</summary>
    public required CanvasGroup Keys { get; init; }

    protected override void OnStarted()
    {
        camera = Scenes.Find<PoolCamera>();
        ducks = Scenes.Find<DuckFamily>();
        if (ducks != null) ducks.HasRoom = false;
    }

    protected override void OnDisabled()
    {
        if (camera != null) camera.Place = null;
        if (ducks != null) ducks.HasRoom = true;
    }

    protected override void OnUpdate()
    {
        float view = ((RectTransform)Transform).Height;
        hasKeys |= Keys.Alpha > 0;
        var now = view > LowestForAll ? Whole : Low;
        foot = foot.Nearing(hasKeys ? KeysHigh : Foot, Pace);
        Put(Title, -now.Title, now.Scale);
        Put(Rows, foot + now.Rows, now.Scale);
        Put(Progress, foot + ProgressHigh, ProgressScale);
        if (camera != null) camera.Place = new(0, 2 * (now.Face + foot) / view - 1);
    }

    private static void Put(SceneObject part, float height, float scale)
    {
        var rect = (RectTransform)part.Transform;
        rect.AnchoredPosition = new(0, height);
        rect.LocalScale = new(scale);
    }

    /// <summary>Heights are above the foot; the face is where the camera shows the player. The title hangs so far below the upper edge, and there is
    /// room for the hits above it.</summary>
    private sealed record Arrangement(float Title, float Face, float Rows, float Scale);
}
