namespace Brindlex.App;

/// <summary>Made by a modal's host for one opening: a modal never decides how it is closed.</summary>
public interface IModalCloseAction
{
    void Invoke();
}
