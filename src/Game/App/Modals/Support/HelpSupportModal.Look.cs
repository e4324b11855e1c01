/*
 * Builds the support form: a box with the category list, the address and message fields, and the
 * buttons to send and close. The constructor fills the readonly fields that OnOpen, Created and
 * CompiledForm use, and attaches no behaviour itself. Its texts are translated here once, through
 * Words.
 */
namespace Brindlex.App;

public sealed partial class HelpSupportModal
{
    public HelpSupportModal() =>
        Content.Children = [
            new HostBox(584, HostMood.Neutral, Words("form_title"))
            {
                Children =
                [
                    submitButton = new ZButton(Kit.Primary, Words("send")) { Place = NoticeBox.ButtonAt() },
                    closeButton = IconButton.Close(),
                    new Box
                    {
                        Skin = Kit.Treat,
                        Place = At(28, 118, 504, 340),
                        Children =
                        [
                            Heading("email", 112),
                            emailInput = new TextField(Words("email_hint"))
                            {
                                Name = "email",
                                Place = Across(142, 64, 20),
                                Limit = 254,
                            },
                            Heading("message", 220),
                            messageInput = new TextField(Words("message_hint"))
                            {
                                Name = "message",
                                Place = Across(250, 64, 20),
                                Limit = 2000,
                            },
                            categoryDropdown = new Dropdown(
                                Array.ConvertAll(Enum.GetNames<HelpCategories>(), name => Words(name.Underscore()))
                            )
                            {
                                Place = Across(28, 64, 20),
                            },
                        ],
                    },
                ],
            },
        ];

    /// <summary>
    /// Puts the shared prefix before the name. The categories pass through here too, in underscored
    /// form: CategoryBug looks up "customer_support_modal.category_bug", so a new category needs a
    /// translation under such a key.
    /// </summary>
    static string Words(string name) => TranslationStore.GetTranslation(TranslationBase + name);

    /// <summary>
    /// A heading is 26 high and its field starts 30 below the heading's top: 112 and 142, 220 and
    /// 250.
    /// </summary>
    static ZText Heading(string name, float top) =>
        new(Words(name), 18, Kit.Lilac) { Place = Across(top, 26, 30), Align = TextAlign.Left };
}
