namespace Quandrel.PileDelve.Content;

using Quandrel.Runtime;

/// <summary>Registers all that the game shows.</summary>
public sealed class PileDelveContent : Content
{
    public override void Register() => Assets.RegisterScene("PileDelve/PileDelve", DelveScene.Build);
}
