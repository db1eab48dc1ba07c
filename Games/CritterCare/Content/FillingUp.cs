namespace Quandrel.CritterCare.Content;

using Quandrel.Runtime;

/// <summary>Keeps a field walkable: for each new hole among many the oldest one sinks away. None shows through the blanket of a picnic.</summary>
public sealed class FillingUp : Component
{
    public const int MostHoles = 20;

    private const float Seconds = 1.2f, Depth = .35f;

    private Picnic? _picnic;
    private bool _isSinking;

    protected override void OnStarted()
    {
        _picnic = Scenes.Find<Picnic>();
        int open = 0;
        FillingUp? oldest = null;
        foreach (var other in Object.Parent!.Children)
        {
            if (other.Get<FillingUp>() is not { _isSinking: false } hole) continue;
            if (oldest == null) oldest = hole;
            open++;
        }

        if (open > MostHoles) oldest!.Sink();
    }

    protected override void OnUpdate()
    {
        float size = _picnic != null && _picnic.Covers(Transform.Position) ? 0 : 1;
        if (Transform.LocalScale.X != size) Transform.LocalScale = new(size);
    }

    private void Sink()
    {
        _isSinking = true;
        Transform.TweenMove(Transform.Position with { Y = -Depth }, Seconds).Ease(Ease.InQuad).OnComplete(Object.Destroy);
    }
}
