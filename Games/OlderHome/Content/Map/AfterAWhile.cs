namespace Quandrel.OlderHome;

using Quandrel.Runtime;

/// <summary>A hand that helps whoever has looked at the tree for a while and still hasn't touched anything.</summary>
internal sealed class AfterAWhile : Component
{
    private const float Patience = 6;

    private readonly CanvasGroup face = new() { Alpha = 0, BlocksTouches = false };
    private NamesAtRest names = null!;
    private float since;

    protected override void OnCreated()
    {
        Object.Add(face);
        names = Object.GetInParents<NamesAtRest>()!;
    }

    protected override void OnEnabled() => (since, face.Alpha) = (0, 0);

    protected override void OnUpdate()
    {
        since = names.IsPointing && Input.Pointer.IsHeld ? 0 : since + Clock.Delta;
        face.Alpha = face.Alpha.Blinking(since > Patience);
    }
}
