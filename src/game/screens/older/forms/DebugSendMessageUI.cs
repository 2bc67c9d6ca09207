using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Web;

namespace Pellomar.Game.Older;

/// <summary>Writes to the support without its web page. It closes at once, and tells nothing of the answer.</summary>
public sealed class DebugSendMessageUI : OlderForm
{
    private readonly Field sujetinput, Datasinput;

    public DebugSendMessageUI() : base(Texts.OldHomeWriteToUs)
    {
        sujetinput = Row(Texts.SubjectField);
        Datasinput = Row(Texts.MessageField);
    }

    public void EnableMe() => Window.Active = true;

    public void EnvoyerMessage()
    {
        ActionsMessagerie.EnvoyerMessage(sujetinput.Text, Datasinput.Text, GestionFicheMessagerie.RetourEnvoiMessage);
        MasquerFormulaire();
    }

    protected override void Send() => EnvoyerMessage();
}
