namespace Quandrel.Shared.Content;

using Quandrel.Runtime;

/// <summary>
/// Takes away, wholly and in a blink, what hides somebody who has to be seen: half there, it would lie over him like a ghost. It waits a moment
/// before it comes back, or it would flicker while he walks along its edge.
/// </summary>
public sealed class Vanishing
{
    private const float Seconds = .07f, Stay = .3f;

    private readonly Dictionary<MeshRenderer, float> until = [];
    private readonly List<MeshRenderer> back = [];

    /// <summary>To be said again as long as it hides him.</summary>
    public void Hide(MeshRenderer look)
    {
        if (!until.ContainsKey(look)) Shade(look, false);
        until[look] = Clock.Time + Stay;
    }

    public bool IsGone(MeshRenderer look) => until.ContainsKey(look);

    /// <summary>Once a frame, when all has been said.</summary>
    public void Update()
    {
        float step = Clock.Delta / Seconds;
        foreach (var (look, end) in until)
        {
            look.Opacity = Math.Clamp(look.Opacity + (Clock.Time < end ? -step : step), 0, 1);
            if (look.Opacity == 1) back.Add(look);
        }

        foreach (var look in back)
        {
            Shade(look, true);
            until.Remove(look);
        }

        back.Clear();
    }

    public void ShowAll()
    {
        foreach (var look in until.Keys)
        {
            look.Opacity = 1;
            Shade(look, true);
        }

        until.Clear();
    }

    private static void Shade(MeshRenderer look, bool isShaded)
    {
        if (look != null && look.Object != null && look.Object.Get<ContactShade>() is { } shade) shade.Enabled = isShaded;
    }
}
