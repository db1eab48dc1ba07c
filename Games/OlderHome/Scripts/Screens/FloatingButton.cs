namespace Home;

using Quandrel.Runtime;

/// <summary>A price over something in the world. It fades when the camera is far away, or the edge of the picture would cut it.</summary>
public abstract class FloatingButton : Component
{
    private const float Beyond = 1, FadeSeconds = .3f, SortDelay = .3f, Clear = 24;

    public required Label priceText;
    public CanvasGroup? CG;

    /// <summary>Nearer than this it is shown.</summary>
    public float displayDistance = 15;
    public bool far;

    /// <summary>What it belongs to.</summary>
    protected abstract Transform? Subject { get; }

    /// <summary>Its fades are somebody else's business for now.</summary>
    protected virtual bool IsBusy => false;

    public void SortButtons()
    {
        if (UIManager.Exists(out var screens)) screens.SortFloatingButtonsByYPosition();
    }

    protected async Task SortLater()
    {
        await Wait.Seconds(SortDelay, DisableToken);
        SortButtons();
    }

    protected override void OnUpdate()
    {
        if (Subject is not { } subject || subject.Object == null) return;
        if (Get<StickTo>() is { } place) place.Target = subject;
        if (IsBusy) return;
        float distance = System.Numerics.Vector3.Distance(Stage.Current.Camera.Position, subject.Position);
        float toEdge = RoomAside();
        if (!far && (distance > displayDistance + Beyond || toEdge < 0)) Fade(true);
        else if (far && distance < displayDistance && toEdge > Clear * GameView.ScaleFactor) Fade(false);
    }

    /// <summary>Between this and the nearer side of the picture.</summary>
    private float RoomAside()
    {
        var area = ((RectTransform)Transform).ScreenRect;
        return MathF.Min(area.X, GameView.Width - area.Right);
    }

    private void Fade(bool isFar)
    {
        far = isFar;
        if (CG == null) return;
        CG.KillTweens();
        CG.BlocksTouches = !isFar;
        CG.TweenFade(isFar ? 0 : 1, FadeSeconds);
    }
}
