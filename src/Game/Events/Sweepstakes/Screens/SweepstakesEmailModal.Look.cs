/*
 * Builds the layout of the sign-up form and its checkbox. The constructor creates the controls
 * inside one child list and assigns the readonly fields as it goes, so the other half of the class
 * can fill and bind them. Title, description and small print start empty and get their text in
 * InitializeEmailView; the fixed labels are translated here, once per modal.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Events;

public sealed partial class SweepstakesEmailModal
{
    /// <summary>
    /// List order is child order. A control that the other half uses must keep its assignment here,
    /// or its field stays null and filling or binding the form fails.
    /// </summary>
    public SweepstakesEmailModal()
        : base(880) =>
        Panel.Children = [
            largeTitle = ZText.Title("", 52, Across(118, 60, 30), Kit.Gold),
            description = new ZText("", 23) { Place = Across(178, 68, 36) },
            new ZText(GetTranslation("sweepstakes.email_label"), 18, Kit.Lilac)
            {
                Place = Across(258, 26, 36),
                Align = TextAlign.Left,
            },
            emailInput = new TextField(GetTranslation("sweepstakes.email_hint"))
            {
                Name = "Email",
                Place = Across(290, 64, 32),
                Limit = 120,
            },
            agreementCheckbox = new Checkbox { Name = "Agree", Place = At(32, 402, 52, 52) },
            agreementText = new ZText(GetTranslation("sweepstakes.agreement"), 18)
            {
                Place = At(102, 394, 450, 32),
                Align = TextAlign.Left,
            },
            new Row(18)
            {
                Place = At(102, 426, 450, 34),
                Children =
                [
                    officialRulesButton = new TextLink(18, GetTranslation("sweepstakes.official_rules")),
                    privacyPolicyButton = new TextLink(18, GetTranslation("sweepstakes.privacy_policy")),
                    termsOfUseButton = new TextLink(18, GetTranslation("sweepstakes.terms_of_use")),
                ],
            },
            submitButton = new ZButton(Kit.Primary, GetTranslation("sweepstakes.sign_up"))
            {
                Place = Across(488, 92, 32),
            },
            rulesButton = new ZButton(Kit.Secondary, GetTranslation("sweepstakes.read_rules"))
            {
                Place = TopCentre(600, 260, 56),
            },
            smallPrint = new SweepstakesSmallPrint(),
        ];

    sealed class Checkbox : ZToggle
    {
        /// <summary>
        /// Starts inactive to match an unticked box; from then on ApplyLook alone switches it.
        /// </summary>
        readonly Glyph check = new(Glyph.Check, Kit.Ink) { Place = Centre(32, 32, y: 2), Active = false };

        public Checkbox()
        {
            // 52 is also the size at which the form places the box, so change both together.
            Skin = Kit.Answer.SkinAt(52);
            Add(check);
            Clicked += () => Audio.Play("toggle");
        }

        /// <summary>
        /// Copies the toggle state to the check glyph, so the mark has no state of its own to fall
        /// out of step.
        /// </summary>
        protected override void ApplyLook() => check.Active = IsToggled;
    }
}
