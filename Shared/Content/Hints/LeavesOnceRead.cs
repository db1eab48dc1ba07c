namespace Quandrel.Shared.Content;

using Quandrel.Runtime;

/// <summary>Leaves the picture to the game once it has been read, and comes back whenever it says something else.</summary>
public sealed class LeavesOnceRead : Component
{
    private const float Seconds = 9;

    private string[] _read = [];
    private float _shown;

    public required Label[] Texts { get; init; }
    public required CanvasGroup Face { get; init; }

    protected override void OnEnabled() => _shown = 0;

    protected override void OnUpdate()
    {
        if (_read.Length == 0) _read = new string[Texts.Length];
        for (int i = 0; i < Texts.Length; i++)
        {
            if (_read[i] == Texts[i].Text) continue;
            (_read[i], _shown) = (Texts[i].Text, 0);
        }

        _shown += Clock.Delta;
        Face.Alpha = Face.Alpha.Blinking(_shown < Seconds);
        Face.BlocksTouches = Face.Alpha > 0;
    }
}
