/*
 * Covers a stage card with a shade and a padlock, and plays the padlock's removal. The node starts
 * switched off. Close puts both boxes back in their shut pose, while AnimateUnlock runs a chain of
 * tweens that ends by switching the node off and reporting back.
 */
namespace Brindlex.Lobby;

/// <summary>The shade and padlock over a stage that is not open. Unlocked, the padlock shakes, springs and falls.</summary>
public sealed class StageLock : Node
{
    readonly Box shade,
        padlock;
    readonly Tag unlocksAt = new("") { Place = Centre(0, 46, y: -57) };

    /// <param name="small">For an event's card: a padlock in the middle, and no tag.</param>
    public StageLock(float radius, bool small = false)
    {
        Active = false;
        unlocksAt.Active = !small;
        Children =
        [
            shade = new Box(Kit.Night.Fade(.5f), radius),
            padlock = new Box
            {
                Skin = Kit.LockDisc,
                Place = small ? Centre(68, 68) : Centre(100, 100, y: 40),
                Children = [new Glyph(Glyph.Lock) { Place = small ? Centre(40, 40) : Centre(58, 58) }],
            },
            unlocksAt,
        ];
    }

    public Node UnlocksAt => unlocksAt;
    public int Level
    {
        set => unlocksAt.Text = TranslationStore.GetTranslation("stage_card.opens_at", value);
    }

    /// <summary>Its unlock has been played.</summary>
    public bool HasOpened { get; private set; }

    /// <summary>
    /// Undoes what AnimateUnlock does to the shade and padlock; Active and HasOpened stay as they
    /// are.
    /// </summary>
    public void Close()
    {
        shade.Alpha = 1;
        padlock.Alpha = 1;
        padlock.Offset = 0;
        padlock.Scale = 1;
        padlock.Rotation = 0;
    }

    public void AnimateUnlock(Action? onComplete)
    {
        // Seven half swings: turn .5 gives 16, 1.5 gives -16, and the whole number at the end
        // brings the padlock upright again.
        padlock.Animate(0, 7, .5f, turn => padlock.Rotation = 16 * float.SinPi(turn));
        padlock
            .ScaleTo(1.3f, .14f, Ease.OutBack)
            .After(.5f)
            .OnStart(() => Audio.Play("eventCardZoom"))
            .Then(() =>
            {
                shade.FadeTo(0, .4f);
                padlock.RotateTo(-50, .45f);
                // The fade ends at .25 + .2 = .45 seconds, together with the fall.
                padlock.FadeTo(0, .2f).After(.25f);
                padlock
                    .ShiftTo((30, -260), .45f, Ease.InBack)
                    .Then(() =>
                    {
                        // Set before the callback, so that it already finds the lock opened and
                        // switched off.
                        HasOpened = true;
                        Active = false;
                        onComplete?.Invoke();
                    });
            });
    }
}
