namespace Quandrel.RailFrenzy.Content;

using Quandrel.Runtime;

/// <summary>Fades its element in while something holds, and out otherwise.</summary>
internal sealed class ShownWhile(Func<bool> holds) : Component
{
    private const float Seconds = .25f;

    private readonly CanvasGroup group = new() { BlocksTouches = false };

    protected override void OnCreated()
    {
        Object.Add(group);
        group.Alpha = holds() ? 1 : 0;
    }

    protected override void OnUpdate() => group.Alpha += (holds() ? 1 : -1) * Clock.Delta / Seconds;
}
