/*
 * Signs the player out of one type of account, but only if the player is authenticated with both
 * the type and the identifier that the command names. The sign-out itself is given the type alone.
 */
namespace Brindlex.Data;

public sealed class RemoveCredentialCommandProcessor : CommandProcessor
{
    public override void Process(Command command)
    {
        if (Text(command.Data, "credential_type") is not { } type)
            Reject(command, "credentialType was null");
        else if (Text(command.Data, "credential_identifier") is not { } identifier)
            Reject(command, "credentialIdentifier was null");
        else if (!AuthenticationStore.AuthenticatedWithTypeAndIdentifier(type, identifier))
            Reject(command, "User was not authenticated with credential type/identifier");
        else
            AuthenticationStore.SignOutOfAccount(type);
    }
}
