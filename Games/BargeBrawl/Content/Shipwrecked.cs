namespace Quandrel.BargeBrawl.Content;

using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Belongs on the screen that tells of a lost raft: its captain shall not look as if he liked it, and those who have won rejoice.</summary>
public sealed class Shipwrecked : Component
{
    private CharacterResourceBehaviour? captain;

    protected override void OnStarted() =>
        captain = Scenes.FindAll<CharacterResourceBehaviour>().Find(static person => person.IsMainCharacter);

    protected override void OnUpdate()
    {
        if (captain == null) return;
        Fright.Show(captain.Object);
        foreach (var person in Scenes.FindAll<CharacterResourceBehaviour>())
            if (person != captain && person.IsCollected && person._animator.StateOf() != "Cheer") person._animator.Trigger("Cheer");
    }
}
