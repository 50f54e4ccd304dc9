-- The player's language. Scripts and tables are written in Chinese; content/texts/words.tsv has the translations.

local numbers = require "Jaxo/words"

local Localization = zub.Localization

local Language = {}

--- A text in the player's language, with values put in as string.format does.
function Language.Text(text, ...)
  local translated = numbers[text] and Localization.GetByKey(numbers[text]) or text
  if select("#", ...) == 0 then return translated end
  local isFine, filled = pcall(string.format, translated, ...)
  return isFine and filled or error(("%s: %s"):format(text, filled:match("%((.*)%)") or filled), 2)
end

--- The one of several texts that stands for the player's language.
function Language.Pick(texts) return texts[Localization.SelectedIndex + 1] or texts[1] end

--- The names of all languages.
function Language.All()
  local names = {}
  for i = 0, Localization.LanguageEnum.Length - 1 do names[i + 1] = Localization.LanguageEnum[i] end
  return names
end

function Language.Name() return Localization.LanguageEnum[Localization.SelectedIndex] end

--- Everything that can be seen changes with it.
function Language.Next()
  local names = Localization.LanguageEnum
  Localization.SetLanguage(names[(Localization.SelectedIndex + 1) % names.Length])
end

--- Takes the language that was chosen last.
function Language.Start() Localization.SetLanguage(zub.ZubPlayerPrefs.GetString("Language")) end

return Language
