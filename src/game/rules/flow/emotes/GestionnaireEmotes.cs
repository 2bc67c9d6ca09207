using Pellomar.Game.Fight;
using Pellomar.Game.Util;

namespace Pellomar.Game.Flow;

/// <summary>Shows the emotes that both players send; a bot may answer.</summary>
public static class GestionnaireEmotes
{
    public static void CallEmote(bool joueur, int emote)
    {
        if (joueur && PartieController.isIA) SetTimeout.Add(AI_brain.CallEmojiReponse, GameRandom.Between(2.75f, 3.75f));
        MatchEvents.SendEmote(joueur, emote);
    }
}
