namespace Quandrel.TimberFell.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Tells in a number how full a bar is.</summary>
internal sealed class HowFar : Component
{
    private int told = -1;

    public required BarFace Bar { get; init; }
    public required Label Text { get; init; }

    protected override void OnUpdate()
    {
        int now = (int)(Bar.Share * 100 + .01f);
        if (now == told) return;
        told = now;
        Text.Text = $"{now}%";
    }
}
