#include "game/Entity/Fighter.h"
#include "core/Log.h"
#include "game/Scp/Rows.h"

// Writes the slot, then the fields of cardAttrFields() in their order. The flag isMonster comes after the
// hero's id, and the format Gauntlet has an unused number before the skills.
void Fighter_Write(CLgcOBuff& writer, const CardAttrs& fighter, FighterForm form) {
    writer.outputByte(fighter.pos);
    for (const CardAttrField& field : cardAttrFields()) {
        if (field.attr == Card_Skill1 && form == FighterForm::Gauntlet) writer.outputInt(0);
        writer.outputInt(fighter[field.attr]);
        if (field.attr == Card_Id) writer.outputByte(fighter.isMonster);
    }
}

CardAttrs Fighter_Read(CLgcIBuff& reader, FighterForm form) {
    CardAttrs fighter;
    fighter.pos = reader.inputByte();
    for (const CardAttrField& field : cardAttrFields()) {
        if (field.attr == Card_Skill1 && form == FighterForm::Gauntlet) reader.inputInt();
        fighter[field.attr] = reader.inputInt();
        if (field.attr == Card_Id) fighter.isMonster = reader.inputByte();
    }
    if (!reader.failed() && !findRow<HeroRow>(fighter[Card_Id])) {
        Log_PrintError("A fighter's hero has no row", fighter[Card_Id]);
        reader.fail();
    }
    return fighter;
}
