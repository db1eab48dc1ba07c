namespace Home;

using Quandrel.Runtime;

/// <summary>A price over something in the world. It fades when the camera is far away.</summary>
public abstract class FloatingButton : Component
{
    private const float Beyond = 1, FadeSeconds = .3f, SortDelay = .3f;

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
        if (!far && distance > displayDistance + Beyond) Fade(true);
        else if (far && distance < displayDistance) Fade(false);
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
