/*
 * Opens the help box and the boxes around clearing a player's data. The two modals here are made
 * on first use and then reused, while each reset call starts a new flow that shows its boxes
 * through this host.
 */
namespace Brindlex.App;

public abstract partial class ModalHost
{
    HelpSupportModal HelpSupport => field ??= new();
    DataClearedModal DataCleared => field ??= new();

    public void ShowHelpSupportModal() => Show(HelpSupport, close => HelpSupport.Initialize(this, close()));

    /// <inheritdoc cref="ClearDataModalFlow.ShowModalFlowForResetUserData"/>
    public void ShowModalFlowForResetUserData(Action onSubmit) =>
        new ClearDataModalFlow(this).ShowModalFlowForResetUserData(onSubmit);

    /// <inheritdoc cref="ClearDataModalFlow.ShowModalFlowForResetUserDataAndUnlinkCredentials"/>
    public void ShowModalFlowForResetUserDataAndUnlinkCredentials(Action onSubmit) =>
        new ClearDataModalFlow(this).ShowModalFlowForResetUserDataAndUnlinkCredentials(onSubmit);

    /// <summary>
    /// The close factory is ignored, so the box receives onSubmit alone and no close action.
    /// </summary>
    internal void ShowDataClearedModal(Action onSubmit) => Show(DataCleared, _ => DataCleared.Initialize(onSubmit));
}
