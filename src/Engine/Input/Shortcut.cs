namespace Brindlex.Engine;

/// <summary>Lets a key click the button it is added to, whenever the pointer could.</summary>
public sealed class Shortcut(params Key[] keys) : Component
{
    protected override void Update()
    {
        foreach (var key in keys)
        {
            if (!Input.Released(key) || Node is not Pressable { Usable: true } button || !Input.Reaches(button))
                continue;
            // The click may uncover another button that waits for this key.
            World.Loop.Input.UseUp(key);
            button.Click();
        }
    }
}
