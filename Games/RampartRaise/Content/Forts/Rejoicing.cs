namespace Quandrel.RampartRaise.Content;

using Quandrel.Runtime;

/// <summary>Whoever has won the war cheers where he stands, and so do his archers.</summary>
internal sealed class Rejoicing : Component
{
    public required RampartRaiseEngine Engine { get; init; }

    protected override void OnUpdate()
    {
        if (!Engine.HasEnded) return;
        Enabled = false;
        foreach (var one in Engine.RampartRaiseCharacters)
        {
            if (!one.Alive) continue;
            one._animator.Trigger("Cheer");
            foreach (var archer in Engine.Archers)
                if (archer.Id == one.Id) archer._animator.Trigger("Cheer");
        }
    }
}
