namespace Quandrel.MunchSwell.UI;

using Quandrel.Application.UI;

/// <summary>Lies over something that the player can break off, once he has said that he means it.</summary>
public abstract class MunchSwellRoundUIHandle : UIHandle
{
    /// <summary>He has touched the door, and has not answered yet.</summary>
    public bool WantsToLeave { get; private set; }

    public bool IsLeaving { get; private set; }

    public void AskToLeave() => WantsToLeave = true;

    public void AnswerLeaving(bool isLeaving) => (WantsToLeave, IsLeaving) = (false, isLeaving);
}
